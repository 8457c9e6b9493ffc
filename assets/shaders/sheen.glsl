// Mown grass shines where it leans away from the eye, and all of it does at a flat angle or before a low sun.
vec3 grassSheen(vec3 way)
{
    float level = 1.0 - clamp(way.y, 0.0, 1.0);
    float against = pow(max(dot(-way, rim.xyz), 0.0), 3.0);
    float leaning = 0.5 + 0.5 * dot(way.xz, vec2(-0.5, -0.8));
    vec3 light = skyColor.rgb * (0.30 * pow(level, 5.0)) + onGrass(rimColor.rgb) * (0.22 * against * level)
        + onGrass(keyColor.rgb) * (key.y * 0.10 * leaning);
    return eye.w * light * vec3(0.68, 1.0, 0.42);   // blades colour what they mirror
}
