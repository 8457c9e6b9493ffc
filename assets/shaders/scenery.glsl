#include "frame.glsl"

// Stands, boards, houses and trees: lit once a vertex, painted from one sheet.

VARYING vec2 spot;
VARYING vec4 light;   // colour, clearness of the air
#ifdef FADING
VARYING float solid;  // it ends with the sharp ground on which it lies, and before that nobody sees through it
#endif

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexTexture;
layout(location = 3) in vec4 vertexColor;
layout(location = 6) in vec4 vertexMaterial;   // glow at all hours, glow of lamps, sway in the wind

void main()
{
    vec3 place = vertexPlace;
    float sway = vertexMaterial.z;
    if (sway > 0.0)
    {
        float beat = right.w * 2.6 + place.x * 0.021 + place.z * 0.027;
        place += vec3(sin(beat), 0.35 * sin(beat * 1.7 + place.y * 0.05), cos(beat * 1.3)) * (sway * 9.0);
    }
    float open = vertexColor.a * vertexColor.a;
    float sun = max(dot(vertexNormal, key.xyz), 0.0) * (1.0 - groundColor.w);
    float low = max(dot(vertexNormal, rim.xyz), 0.0);
    vec3 fall = (keyColor.rgb * sun + lampColor.rgb * (0.55 * towerLight(place, vertexNormal))) * mix(0.25, 1.0, open)
        + rimColor.rgb * (0.5 * low * open)
        + (mix(groundColor.rgb, skyColor.rgb, vertexNormal.y * 0.5 + 0.5) + 0.25 * fillColor.rgb) * open;
    fall *= standGlow();
    vec3 paint = vertexColor.rgb * vertexColor.rgb;
    // Lamps are white; what only glows in their light is dimmer and warmer.
    float lamp = sqrt(vertexMaterial.y);
    vec3 glow = vertexMaterial.x * 2.2 + vertexMaterial.y * lamp * skyColor.w * 9.0 * mix(vec3(1.1, 0.8, 0.55), vec3(1.0), lamp);
    // What shines stands before that air.
    float clear = mix(standClearness(place), clearness(place), min(vertexMaterial.x * 1.4, 1.0));
    light = vec4(paint * (fall + glow) * eye.w, clear);
    spot = vertexTexture;
#ifdef FADING
    solid = 30.0 * sharpness(place);
#endif
    gl_Position = onScreen(place);
}
#else
uniform sampler2D paint;
out vec4 picture;

void main()
{
    vec4 c = texture(paint, spot);
#ifdef CUTOUT
    if (c.a < 0.5) discard;
#endif
    picture = vec4(veiled(c.rgb * c.rgb * light.rgb, light.w), 1.0);
#ifdef FADING
    picture.a = clamp(solid, 0.0, 1.0);
#endif
}
#endif
