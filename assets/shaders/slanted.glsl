// Looks at a picture that lies flat on the ground. At the edge of a triangle a pixel may have no place or no size on it, and a processor
// that draws would then look for ever.
vec4 slanted(sampler2D pattern, vec2 place, float blur)
{
    vec2 across = dFdx(place) * blur;
    vec2 down = dFdy(place) * blur;
    float farthest = dot(across, across) + dot(down, down) + 0.000001 * dot(place, place);
    bool isSound = abs(across.x * down.y - across.y * down.x) > 1e-12 && farthest < 4.0;
    return textureGrad(pattern, isSound ? place : vec2(0.5), isSound ? across : vec2(0.25, 0.0), isSound ? down : vec2(0.0, 0.25));
}
