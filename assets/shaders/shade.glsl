#include "frame.glsl"

// By day the roofs of the stands keep the sun off a part of the field.

VARYING vec3 left;    // how much of each colour stays

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 3) in vec4 vertexColor;     // alpha: how much sun it takes

uniform vec4 fades;   // 1 where the ground fades with its sharpness

void main()
{
    vec3 place = vertexPlace - key.xyz * (vertexPlace.y / max(key.y, 0.2));
    float dark = vertexColor.a * (1.0 - skyColor.w) * mix(1.0, clamp(sharpness(place), 0.0, 1.0), fades.x);
    left = mix(vec3(1.0), sqrt(shadeColor.rgb / fieldLight(place.xz)), dark);
    gl_Position = onScreen(vec3(place.x, 0.1, place.z));
    gl_Position.z -= 0.00002 * gl_Position.w;
}
#else
out vec4 picture;

void main() { picture = vec4(left, 1.0); }
#endif
