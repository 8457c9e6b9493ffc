#include "frame.glsl"

// Where somebody has stood in the sand: a hollow for the sole and one for the heel, with a bright rim on one side.

VARYING vec2 spot;
VARYING float strength;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

uniform vec4 prints[192];   // x, z, yaw, strength

void main()
{
    vec4 print = prints[gl_InstanceID];
    vec2 along = vec2(sin(print.z), cos(print.z));
    spot = vertexPlace.xy * 2.0;
    strength = print.w;
    vec2 place = print.xy + vec2(along.y, -along.x) * (spot.x * 1.0) + along * (spot.y * 2.0);
    gl_Position = onScreen(vec3(place.x, 0.08, place.y));
    gl_Position.z -= 0.00002 * gl_Position.w;
}
#else
out vec4 picture;

float hollow(vec2 at)
{
    float sole = length((at - vec2(0.0, 0.28)) / vec2(0.70, 0.56));
    float heel = length((at - vec2(0.0, -0.52)) / vec2(0.56, 0.34));
    return smoothstep(1.15, 0.65, min(sole, heel));
}

void main()
{
    float dark = hollow(spot) * (1.0 - 0.45 * hollow(spot + vec2(0.3, 0.12)));
    picture = vec4(1.0 - vec3(0.36, 0.40, 0.42) * (dark * strength), 1.0);
}
#endif
