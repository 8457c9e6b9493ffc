#include "frame.glsl"

// Grass and pitch. Mown bands lean towards or away from the eye and catch the sky differently.

VARYING vec2 spot;
VARYING vec2 near;
VARYING vec3 light;
VARYING vec3 shade;
VARYING vec4 sheen;      // colour, clearness of the air
VARYING vec3 shadowSpot;
VARYING float sharp;      // fades to nothing where the picture goes out of focus

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 2) in vec2 vertexTexture;

void main()
{
    vec3 place = vertexPlace;
    spot = vertexTexture;
    near = place.xz;
    vec3 toEye = eye.xyz - place;
    vec3 v = normalize(toEye);
    float flat_ = 1.0 - clamp(v.y, 0.0, 1.0);

    // Under floodlights the middle is brightest; the sun lights all alike.
    float pool = mix(1.0, clamp(towerLight(place, vec3(0.0, 1.0, 0.0)), 0.0, 1.3), 0.85 * groundColor.w);
    light = keyColor.rgb * (key.y * pool);
    shade = skyColor.rgb;
    float against = pow(max(dot(-v, rim.xyz), 0.0), 3.0);
    sheen = vec4(skyColor.rgb * (0.30 * pow(flat_, 5.0)) + rimColor.rgb * (0.22 * against * flat_), clearness(place));
    shadowSpot = (shadowProjection * vec4(place, 1.0)).xyz;
    sharp = sharpness(place);
    gl_Position = onScreen(place);
}
#else
#include "shadow.glsl"

uniform sampler2D surface;
uniform sampler2D detail;

// The long lens sees the ground at a flat angle. Pictures that aren't made for that would be a blur.
#ifdef SLANTED
const float sharper = 0.0;
#else
const float sharper = -1.3;
#endif

out vec4 picture;

void main()
{
    vec4 c = texture(surface, spot, sharper);
    vec4 blades = texture(detail, near * 0.037, sharper);
    vec3 paint = c.rgb * c.rgb;
#ifdef SAND
    // Alpha tells how trodden the sand is. A second, larger look at the detail hides that it repeats.
    vec4 drifts = texture(detail, vec2(near.y, -near.x) * 0.0113, sharper);
    float grain = 0.35 * (blades.b - 0.5) + c.a * ((blades.r - 0.5) * (0.4 + 1.6 * drifts.g) + 0.55 * (drifts.r - 0.5));
    c.a = 0.3;
#else
    float grain = 1.4 * (blades.r - 0.48) + 0.6 * (blades.g - 0.5);
#ifndef GRASS
    // Around the pitch and on it some grass is left; the rest is dust.
    grain = mix(0.6 * (blades.b - 0.5), grain, clamp((paint.g - paint.r) * 40.0, 0.0, 1.0));
#endif
#endif
    paint *= 1.0 + grain;
    float sun = sharpShadow(shadowSpot);
    vec3 lit = paint * (light * sun + shade * mix(0.75, 1.0, sun)) + sheen.rgb * (c.a * (0.25 + paint * 3.0));
    picture = vec4(developed(throughAir(lit, sheen.w)), clamp(sharp, 0.0, 1.0));
}
#endif
