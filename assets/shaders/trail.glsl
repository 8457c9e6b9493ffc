#include "frame.glsl"

// Ribbons that always show their broad side.

VARYING float across;
VARYING float strength;

uniform vec4 look;          // how many points, width, 1 for a shade

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

uniform vec4 points[128];   // place, strength

void main()
{
    int count = int(look.x);
    int here = min(gl_InstanceID + (vertexPlace.y > 0.5 ? 1 : 0), count - 1);
    vec4 point = points[here];
    vec3 way = points[min(here + 1, count - 1)].xyz - points[max(here - 1, 0)].xyz;
    vec3 side = cross(way, eye.xyz - point.xyz);
    side *= inversesqrt(max(dot(side, side), 0.000001));
    across = vertexPlace.x * 2.0;
    strength = point.w;
    gl_Position = onScreen(point.xyz + side * (vertexPlace.x * look.y * (0.4 + 0.6 * sqrt(point.w))));
}
#else
uniform vec4 color;
out vec4 picture;

void main()
{
    float cover = color.a * strength * (1.0 - across * across);
    picture = look.z > 0.5 ? vec4(mix(vec3(1.0), color.rgb, cover), 1.0) : vec4(color.rgb, cover);
}
#endif
