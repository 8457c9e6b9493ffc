#include "frame.glsl"

// The halo that floodlights have in the evening air.

VARYING vec2 spot;
VARYING vec3 glow;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

uniform vec4 upwards;

void main()
{
    vec4 tower = towers[gl_InstanceID / 2];
    bool wide = gl_InstanceID % 2 == 1;
    float size = (wide ? 620.0 : 190.0) * min(tower.y / 420.0, 1.0);   // low poles carry small lamps
    spot = vertexPlace.xy * 2.0;
    vec3 inward = normalize(vec3(-tower.x, -tower.y * 0.6, -tower.z));
    // Before the whole board of lamps, from wherever it is seen: a corner behind it would be dark.
    vec3 ahead = normalize(eye.xyz - tower.xyz);
    vec3 place = tower.xyz + ahead * 80.0 + (right.xyz * spot.x + upwards.xyz * spot.y) * size;
    float facing = clamp(dot(ahead, inward) * 1.6 + 0.15, 0.0, 1.0);
    glow = (wide ? vec3(0.085, 0.095, 0.125) : vec3(0.42, 0.45, 0.50)) * (facing * skyColor.w);
    gl_Position = onScreen(place);
}
#else
out vec4 picture;

void main()
{
    float square = dot(spot, spot);
    float halo = max(0.0, 1.0 - square);
    picture = vec4(glow * (halo * halo * halo), 1.0);
}
#endif
