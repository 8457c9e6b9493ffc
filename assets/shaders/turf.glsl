#include "frame.glsl"

// Grass and pitch. Mown bands lean towards or away from the eye and catch the sky differently.

VARYING vec4 spot;        // place on the picture; which sizes of picture and detail fit the distance
VARYING vec4 near;        // place on the detail, how much is seen of what is combed along the pitch and across it
VARYING vec4 light;       // colour; fades to nothing where the picture goes out of focus
VARYING vec4 sheen;       // colour, clearness of the air

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 2) in vec2 vertexTexture;

uniform vec4 grain;       // how many pixels of the picture, and of the detail where it repeats, lie behind one of the window's from one unit away

#include "sheen.glsl"

const float repeats = 0.037;

void main()
{
    vec3 place = vertexPlace;

    // To the vertices, so that the near half of a triangle isn't drawn as if it were far.
    float away = max(distance(eye.xyz, place) - 30.0, eye.y);
    spot = vec4(vertexTexture, log2(grain.xy * vec2(1.0, repeats) * away) + max(log2(away / eye.y) - vec2(1.3, 2.2), 0.0));
    vec3 v = normalize(eye.xyz - place);
#ifdef SLANTED
    spot.z = clamp(log2(0.04 / max(v.y, 0.001)), -3.0, 3.0);   // or patches would be pressed into dashes
#endif

    // From a low eye, grass is a crowd of upright blades. The detail is drawn out along the view, so that it looks upright again.
    float along = v.z * v.z / max(dot(v.xz, v.xz), 0.0001);
    float fine = clamp(0.3 + 0.06 / (grain.z * away), 0.7, 1.0) * clamp(260.0 / away, 0.55, 1.0) * clamp(0.2 + 36.0 * v.y, 0.2, 1.0);   // from afar, and at a very flat angle, a lawn is calm
    near = vec4(place.xz * repeats, vec2(along, 1.0 - along) * (1.3 * fine * inversesqrt(1.0 - 2.0 * along * (1.0 - along))));

    vec3 fall = fieldLight(place.xz);
#ifdef GRASS
    fall = onGrass(fall);
#elif defined(SAND)
    fall *= 0.82;
#endif
    light = vec4(fall, sharpness(place));
    sheen = vec4(grassSheen(v), clearness(place));
    gl_Position = onScreen(place);
#ifdef LETTERS
    light.w *= clamp(-3.0 * sign(place.z) * v.z * inversesqrt(dot(v.xz, v.xz)) - 0.8, 0.0, 1.0);   // only where they can be read
    gl_Position.z -= 0.00002 * gl_Position.w;
#endif
}
#else
#include "slanted.glsl"

uniform sampler2D surface;
uniform sampler2D detail;

out vec4 picture;

void main()
{
    // A graphics card sees by itself that the ground lies flat.
#if defined(SLANTED)
    vec4 c = slanted(surface, spot.xy, exp2(max(spot.z, 0.0)));
#ifndef SAND
    c.a = mix(c.a, 0.5, clamp(0.3 * spot.z + 0.1, 0.0, 0.5));   // at a flat angle, mown bands would be stripes
#endif
    vec4 blades = slanted(detail, near.xy, 1.0);
#ifndef SAND
    blades.rg = mix(vec2(0.5), blades.rg, 0.6);   // all of its tufts are seen: more would be noise
#endif
#elif defined(LETTERS)
    vec4 c = texture(surface, spot.xy);
    vec4 blades = texture(detail, near.xy, rim.w);
#elif defined(GRASS)
    vec4 c = textureLod(surface, spot.xy, spot.z);
    vec4 blades = textureLod(detail, near.xy, spot.w);
#else
    vec4 c = texture(surface, spot.xy, rim.w);
    vec4 blades = texture(detail, near.xy, rim.w);
#endif
    vec3 fall = light.rgb, shine = sheen.rgb;
#ifdef SAND
    // Alpha tells how trodden the sand is. A second, larger look at the detail hides that it repeats.
    vec4 drifts = texture(detail, vec2(near.y, -near.x) * 0.305, -1.0);
    float grain = 0.18 * (blades.b - 0.5) + c.a * ((blades.r - 0.5) * (0.2 + 0.8 * drifts.g) + 0.28 * (drifts.r - 0.5));
    c.a = 0.3;
#else
    float grain = dot(blades.rg - 0.5, near.zw);
#ifdef LETTERS
    // The paint lies on the tips of the blades.
    float cover = c.a * clamp(0.84 + 2.0 * grain, 0.0, 1.0);
    c.a = 0.0;
#elif !defined(GRASS)
    // Around the pitch and on it some grass is left; the rest is dust.
    float green = clamp((c.g * c.g - c.r * c.r) * 40.0, 0.0, 1.0);
    grain = mix(0.75 * (near.z + near.w) * (blades.b - 0.5), grain, green);
    fall = mix(fall * vec3(0.80, 0.79, 0.80), onGrass(fall), green);
    shine = mix(shine * vec3(1.4, 1.0, 2.0), shine, green);   // rolled earth mirrors the light as it is
#endif
#endif
    vec3 paint = c.rgb + c.rgb * grain;
    paint *= paint;
#ifdef GRASS
    paint *= mownLight(c.a);
#endif
    vec3 lit = paint * fall + shine * ((0.6 * c.a + 0.2) * (0.25 + 3.0 * paint.g) + 1.6 * max(grain - 0.10, 0.0));
    float solid = clamp(light.w, 0.0, 1.0);
#ifdef LETTERS
    solid *= cover;
#endif
    picture = vec4(filmed(lit, sheen.w), solid);
}
#endif
