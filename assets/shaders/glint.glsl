#include "frame.glsl"

// Small lights in the stands. Out of focus, each is a disc.

VARYING vec2 spot;
VARYING vec3 glow;

uniform vec4 pixel;    // width and height on the screen, length one unit away from the eye; how wide a disc is

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec3 vertexNormal;     // the way it shines, or none
layout(location = 2) in vec2 vertexTexture;    // its corner
layout(location = 3) in vec4 vertexColor;
layout(location = 6) in vec4 vertexMaterial;   // size in metres, its own rhythm, 1 for a light that comes and goes

void main()
{
    vec3 way = eye.xyz - vertexPlace;
    float away = length(way);
    float rhythm = vertexMaterial.y;

    // The more there is to see, the more phones are up.
    float held = sin(right.w * (0.25 + 0.4 * rhythm) + rhythm * 91.0) + 1.2 * keyColor.w - 0.35;
    float seen = clamp(3.0 * dot(way, vertexNormal) / away + 1.0 - dot(vertexNormal, vertexNormal), 0.0, 1.0);
    float on = seen * mix(1.0, clamp(4.0 * held, 0.0, 1.0), vertexMaterial.z);

    spot = vertexTexture;
    gl_Position = onScreen(vertexPlace);
#ifdef DISCS
    // Behind the wickets all lights are amber. Out of focus few phones are seen, and no two lights are alike.
    float own = fract(rhythm * 37.0);
    float amber = step(2.0 * vertexColor.b, vertexColor.r);
    on = max(on, seen * amber) * step(fillColor.w, away) * step(vertexMaterial.z, 0.10 + fract(rhythm * 101.0));
    float wide = pixel.w * (0.65 + 0.6 * fract(rhythm * 73.0));
    glow = vertexColor.rgb * (on * skyColor.w * (0.35 + 0.9 * own * own) * (1.0 - 0.6 * vertexMaterial.z));
#else
    const float halo = 3.6;
    float size = vertexMaterial.x * 10.0 * halo / (pixel.z * away);
    float wide = max(size, 2.4);
    glow = vertexColor.rgb * (on * skyColor.w * clamp(1.5 * size / wide, 0.5, 1.0) * (0.45 + 0.55 * fract(rhythm * 37.0)));
#endif
    gl_Position.xy += vertexTexture * pixel.xy * (wide * gl_Position.w * step(0.01, on));
#ifdef DISCS
    gl_Position.z = 0.9999 * gl_Position.w;   // before the blurred distance, and behind all that is sharp
#endif
}
#else
out vec4 picture;

#ifdef DISCS
uniform sampler2D far;
#endif

void main()
{
    float square = dot(spot, spot);
#ifdef DISCS
    float people = texture(far, gl_FragCoord.xy * pixel.xy * 0.5).a;
    float shape = smoothstep(1.0, 0.1, square) * (1.0 - people);
#else
    float shape = max(0.0, 1.0 - square);
    shape *= 0.35 * shape * shape + clamp(1.3 - 9.0 * square, 0.0, 1.0);   // a bright heart in a faint halo
#endif
    picture = vec4(glow * shape, 1.0);
}
#endif
