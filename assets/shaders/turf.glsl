#include "frame.glsl"

// Grass and pitch. Mown bands lean towards or away from the eye and catch the sky differently.

VARYING vec2 spot;
VARYING vec4 near;        // place on the detail, how much is seen of what is combed along the pitch and across it
VARYING vec4 light;       // colour; fades to nothing where the picture goes out of focus
VARYING vec4 sheen;       // colour, clearness of the air
#ifdef SHADOWS
VARYING vec3 shadowSpot;
#endif

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 2) in vec2 vertexTexture;

void main()
{
    vec3 place = vertexPlace;
    spot = vertexTexture;
    vec3 v = normalize(eye.xyz - place);
    float flat_ = 1.0 - clamp(v.y, 0.0, 1.0);

    // From a low eye, grass is a crowd of upright blades. The detail is drawn out along the view, so that it looks upright again.
    float along = v.z * v.z / max(dot(v.xz, v.xz), 0.0001);
    near = vec4(place.xz * 0.037, vec2(along, 1.0 - along) * inversesqrt(1.0 - 2.0 * along * (1.0 - along)));

    // Under floodlights the middle is brightest; the sun lights all alike.
    float pool = mix(1.0, clamp(towerLight(place, vec3(0.0, 1.0, 0.0)), 0.0, 1.3), 0.85 * groundColor.w);
    light = vec4(keyColor.rgb * (key.y * pool * eye.w), sharpness(place));
    float against = pow(max(dot(-v, rim.xyz), 0.0), 3.0);
    sheen = vec4(skyColor.rgb * (0.30 * pow(flat_, 5.0)) + rimColor.rgb * (0.22 * against * flat_), clearness(place));
    sheen.rgb *= eye.w;
#ifdef SHADOWS
    light.rgb += 0.25 * eye.w * skyColor.rgb;   // the rest of the sky's light reaches into shadows
    shadowSpot = (shadowProjection * vec4(place, 1.0)).xyz;
#else
    light.rgb += skyColor.rgb * eye.w;
#endif
    gl_Position = onScreen(place);
}
#else
#include "shadow.glsl"

uniform sampler2D surface;
uniform sampler2D detail;

out vec4 picture;

void main()
{
    // A graphics card sees by itself that the ground lies flat.
#ifdef SLANTED
    vec4 c = texture(surface, spot);
    vec4 blades = texture(detail, near.xy);
#else
#ifdef GRASS
    vec4 c = texture(surface, spot, -1.3);
#else
    vec4 c = texture(surface, spot, rim.w);
#endif
    vec4 blades = texture(detail, near.xy, rim.w);
#endif
    vec3 paint = c.rgb * c.rgb;
#ifdef SAND
    // Alpha tells how trodden the sand is. A second, larger look at the detail hides that it repeats.
    vec4 drifts = texture(detail, vec2(near.y, -near.x) * 0.305, -1.0);
    vec3 grain = vec3(0.35 * (blades.b - 0.5) + c.a * ((blades.r - 0.5) * (0.4 + 1.6 * drifts.g) + 0.55 * (drifts.r - 0.5)));
    c.a = 0.3;
#else
    vec3 grain = vec3(1.9, 1.7, 1.5) * dot(blades.rg - 0.5, near.zw);
#ifndef GRASS
    // Around the pitch and on it some grass is left; the rest is dust.
    grain = mix(vec3(0.9 * (blades.b - 0.5)), grain, clamp((paint.g - paint.r) * 40.0, 0.0, 1.0));
#endif
#endif
    paint *= 1.0 + grain;
#ifdef SHADOWS
    float sun = sharpShadow(shadowSpot);
    vec3 lit = paint * (light.rgb * sun + 0.75 * eye.w * skyColor.rgb) + sheen.rgb * (c.a * (0.25 + paint * 3.0));
#else
    vec3 lit = paint * light.rgb + sheen.rgb * (c.a * (0.25 + paint * 3.0));
#endif
#ifdef HAZE
    lit = mix(fog.rgb * eye.w, lit, sheen.w);
#endif
    picture = vec4(filmed(lit), clamp(light.w, 0.0, 1.0));
}
#endif
