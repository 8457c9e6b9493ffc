#include "frame.glsl"

// Sparks and scraps of paper.

VARYING vec2 spot;
VARYING vec4 color;
VARYING float glows;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

uniform vec4 particles[192];   // three each: place and width, length and glow, colour

void main()
{
    vec4 middle = particles[gl_InstanceID * 3];
    vec4 along = particles[gl_InstanceID * 3 + 1];
    color = particles[gl_InstanceID * 3 + 2];
    glows = along.w;
    vec3 ray = normalize(middle.xyz - eye.xyz);
    vec3 seen = along.xyz - ray * dot(along.xyz, ray) + right.xyz * 0.001;
    vec3 way = normalize(seen);
    spot = vertexPlace.xy * 2.0;
    gl_Position = onScreen(middle.xyz + (seen + way * (middle.w * glows)) * spot.y + cross(way, ray) * (middle.w * spot.x));
}
#else
out vec4 picture;

// The colour is multiplied by its cover, so that a spark can give more light than it hides.
void main()
{
    float halo = max(0.0, 1.0 - dot(spot, spot));
    float cover = mix(1.0, halo * halo, glows) * color.a;
    vec3 shown = color.rgb + glows * color.a * pow(halo, 8.0) * 0.7;
    picture = vec4(shown * cover, cover * (1.0 - 0.35 * glows));
}
#endif
