#pragma once

#include "engine/Moves.h"
#include "engine/Particles.h"

// What many shows are made of.

inline const std::vector<Colour> Gold = {Colour::Hex(0xfff3b0)};

extern const ParticleStyle Trail;                       // behind something that flies
extern const ParticleStyle Burst;                       // where something arrives or appears
extern const ParticleStyle Twinkle;                     // around something to look at

// Confetti that is shot in the direction of `angle` and rains down again.
ParticleStyle Confetti(int count, Range speed, float angle = 90, float spread = 150);

// Particles on the screen, where 100 units are one of the park.
Particles& Throw(Node& show, const ParticleStyle& style, Vec2 place = {});

Node& PutLight(Node& show, float scale = 1.5f);         // rays that grow out of the middle, and turn
void FadeAllBut(Node& show, const Node* kept);
void FloatAway(Node& thing, float way);                 // pops up, rises for a second and is gone
