#pragma once

// How a movement is spread over its time.
enum class Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    OutCubic, OutQuart,
    OutQuint,
    InExpo,
    OutCirc,
    InBack, OutBack
};

// Maps 0 to 0 and 1 to 1; in between, the Back eases leave that range.
float Eased(Ease ease, float t);
