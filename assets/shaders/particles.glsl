#include "frame.glsl"

// Sparks and scraps of paper.

VARYING vec2 spot;
VARYING vec4 color;
VARYING vec2 kind;     // 1 with a soft edge, 1 if it glows

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

uniform vec4 particles[192];   // three each: place and width, length and kind, colour

void main()
{
    vec4 middle = particles[gl_InstanceID * 3];
    vec4 along = particles[gl_InstanceID * 3 + 1];
    color = particles[gl_InstanceID * 3 + 2];
    kind = step(vec2(0.5, 1.5), along.ww);
    vec3 ray = normalize(middle.xyz - eye.xyz);
    vec3 seen = along.xyz - ray * dot(along.xyz, ray) + right.xyz * 0.001;
    vec3 way = normalize(seen);
    spot = vertexPlace.xy * 2.0;
    gl_Position = onScreen(middle.xyz + (seen + way * (middle.w * kind.x)) * spot.y + cross(way, ray) * (middle.w * spot.x));
}
#else
out vec4 picture;

// The colour is multiplied by its cover, so that a spark can give more light than it hides.
void main()
{
    float halo = max(0.0, 1.0 - dot(spot, spot));
    float cover = mix(1.0, halo * halo, kind.x) * color.a;
    vec3 shown = color.rgb + kind.y * color.a * pow(halo, 8.0) * 0.7;
    picture = vec4(shown * cover, cover * (1.0 - 0.35 * kind.y));
}
#endif
