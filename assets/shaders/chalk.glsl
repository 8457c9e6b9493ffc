#include "frame.glsl"

// White lines on the ground. One that is thinner than a pixel is drawn a pixel wide, and fades instead of breaking into dashes.

VARYING vec4 spot;        // across the line, where its edges are at 1; how worn it is; place on the detail
VARYING vec4 light;       // colour; fades to nothing where the picture goes out of focus
VARYING float clear;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec3 vertexNormal;    // across the line, as long as half its width
layout(location = 2) in vec2 vertexTexture;   // which side, how worn it is

uniform vec4 pixel;       // how long one is, one unit away from the eye

void main()
{
    vec3 way = eye.xyz - vertexPlace;
    float away = length(way);
    float wide = length(vertexNormal.xz);
    vec2 across = vertexNormal.xz / wide;
    vec2 ahead = way.xz / max(length(way.xz), 0.001);
    float level = abs(across.x * ahead.y - across.y * ahead.x);
    float slanted = abs(dot(across, ahead)) * away / max(way.y, 0.02 * away);
    float side = vertexTexture.x * (1.0 + 1.8 * pixel.x * away * (level + slanted) / wide);

    vec3 place = vertexPlace + vertexNormal * side;
    spot = vec4(side, vertexTexture.y, place.xz * 0.037);
    light = vec4(fieldLight(place.xz), clamp(sharpness(place), 0.0, 1.0));
    if (vertexPlace.y > 0.0)
        light.w *= clamp(30.0 * (way.y / away - 0.04), 0.0, 1.0);   // what is painted on grass hides behind its blades
    clear = clearness(place);
    gl_Position = onScreen(place);
    gl_Position.z -= 0.00002 * gl_Position.w;
}
#else
#include "slanted.glsl"

uniform sampler2D detail;

out vec4 picture;

void main()
{
    float dust = slanted(detail, spot.zw, 1.0).b;
    float size = length(vec2(dFdx(spot.x), dFdy(spot.x)));
    float edge = max(1.0, 0.7 * size);
    float inside = clamp((min(spot.x + 0.5 * size, edge) - max(spot.x - 0.5 * size, -edge)) / size, 0.0, 1.0);
    float white = clamp(2.6 * (dust - spot.y) + 1.05, 0.25, 1.0);
    picture = vec4(filmed(vec3(0.80, 0.80, 0.75) * light.rgb, clear), inside * white * min(1.0, 2.0 * inversesqrt(size)) * light.w);
}
#endif
