// Looks at a picture that lies flat on the ground: a pixel covers a long and narrow part of it.
#ifdef PROCESSOR
const int looks = 10;

// A graphics card looks along that part by itself. A processor would look for minutes where a triangle ends and the part has no sound size.
vec4 slanted(sampler2D pattern, vec2 place, float blur)
{
    vec2 size = vec2(textureSize(pattern, 0));
    vec2 across = dFdx(place) * blur, down = dFdy(place) * blur;
    vec2 far = dot(across, across) > dot(down, down) ? across : down;
    float reach = max(length(far * size), 0.001);
    float width = abs(across.x * down.y - across.y * down.x) * size.x * size.y / reach;
    float level = log2(max(width, reach / float(looks)));
    vec4 sum = vec4(0.0);
    for (int i = 0; i < looks; i++)
        sum += textureLod(pattern, place + far * ((float(i) + 0.5) / float(looks) - 0.5), level);
    return sum / float(looks);
}
#else
vec4 slanted(sampler2D pattern, vec2 place, float blur)
{
    return textureGrad(pattern, place, dFdx(place) * blur, dFdy(place) * blur);
}
#endif
