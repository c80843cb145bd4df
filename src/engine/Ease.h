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

// 0 to 0, 1 to 1; the back eases leave that range in between.
float Eased(Ease ease, float t);
