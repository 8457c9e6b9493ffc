#include "frame.glsl"

// Shadows that the floodlight towers, or the sun, draw from everybody's feet: long soft quads that darken the grass.

VARYING vec2 spot;
VARYING float strength;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

uniform vec4 feet[32];      // x, z, height of the body, width
uniform vec4 lights;        // how many towers, strength of a tower's shadow, of the key light's, 1 to fade with the sharp ground

void main()
{
    int count = int(lights.x) + 1;
    vec4 who = feet[gl_InstanceID / count];
    int which = gl_InstanceID % count;
    vec3 way = which == count - 1 ? key.xyz * 1000.0 : towers[which].xyz - vec3(who.x, 0.0, who.y);
    float reach = length(way.xz);
    vec2 along = -way.xz / max(reach, 0.001);
    float stretch = clamp(reach / way.y, 0.35, 3.0) * who.z;
    strength = which == count - 1 ? lights.z : lights.y;
    if (lights.w > 0.0)
        strength *= clamp(sharpness(vec3(who.x, 0.0, who.y)), 0.0, 1.0);
    spot = vec2(vertexPlace.x * 2.0, vertexPlace.y);
    vec2 place = who.xy + vec2(along.y, -along.x) * (spot.x * who.w) + along * (vertexPlace.y * stretch - 1.5);
    gl_Position = onScreen(vec3(place.x, 0.12, place.y));
    gl_Position.z -= 0.00002 * gl_Position.w;
}
#else
out vec4 picture;

void main()
{
    // Legs, a broad trunk, a small head.
    float body = mix(0.50, 0.95, smoothstep(0.0, 0.55, spot.y)) * mix(1.0, 0.45, smoothstep(0.78, 0.90, spot.y));
    float dark = smoothstep(body, body * 0.35, abs(spot.x)) * smoothstep(0.0, 0.06, spot.y) * smoothstep(1.0, 0.80, spot.y);
    picture = vec4(vec3(1.0 - strength * dark * (1.0 - 0.55 * spot.y)), 1.0);
}
#endif
