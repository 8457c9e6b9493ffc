#include "frame.glsl"

// Short blades of grass before a low eye. They take their colour, and the way they lean, from the picture of the field below them.

VARYING vec3 shade;
VARYING float clear;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;   // across the tile, height from 0 to 1, along the tile
layout(location = 1) in vec3 vertexNormal;  // where the tip leans, how tall the blade is
layout(location = 2) in vec2 vertexTexture; // which side of the blade, how bright it is

#include "shadow.glsl"
#include "sheen.glsl"

uniform sampler2D surface;
uniform vec4 tiles[64];   // corner of each, its size
uniform vec4 field;       // metres of world on the whole picture, where the first blades stand, where there are none any more, half their width

void main()
{
    vec4 tile = tiles[gl_InstanceID];
    vec2 spot = tile.xz + vertexPlace.xz * tile.w;
    float away = distance(spot, eye.xz);

    // None grow on the pitch and through the ends of its creases, and those that are far or out of focus sink into the picture.
    float bare = step(abs(spot.x), 16.5) * step(abs(spot.y), 121.0);
    bare = max(bare, step(abs(spot.x), 19.0) * (1.0 - smoothstep(0.5, 1.6, abs(abs(spot.y) - 88.4))));
    float seen = min(1.6 * (field.z - away) / (field.z - field.y), 1.5 * sharpness(vec3(spot.x, 0.0, spot.y)) - 0.9);
    float tall = vertexNormal.y * (1.0 - bare) * clamp(seen, 0.0, 1.0);
    float up = vertexPlace.y;
    vec4 c = textureLod(surface, vec2(spot.x, -spot.y) / field.x + 0.5, 1.0);
    vec2 wind = vec2(sin(right.w * 1.9 + spot.x * 0.31), cos(right.w * 1.6 + spot.y * 0.27)) * 0.05;
    vec2 lean = vertexNormal.xz + vec2(1.1 * c.a - 0.55, 0.0) + wind;
    float left = 1.3 * pow(clamp(0.9 * seen, 0.0, 1.0), 2.5) - 0.13;
    vec2 across = normalize(right.xz) * (vertexTexture.x * field.w * clamp(1.0 + 8.0 * (left - fract(29.0 * vertexTexture.y)), 0.0, 1.0));   // one after the other they are gone
    vec3 place = vec3(spot.x + across.x, up * tall, spot.y + across.y) + vec3(lean.x, 0.0, lean.y) * (up * up * tall);

    vec3 through = rimColor.rgb * (0.9 * pow(max(dot(normalize(place - eye.xyz), rim.xyz), 0.0), 2.0));
    // Every blade asks at a spot of its own near by: together they draw a soft edge.
    vec2 beside = vec2(cos(40.0 * vertexTexture.y), sin(40.0 * vertexTexture.y)) * (1.6 * fract(17.0 * vertexTexture.y));
    float sun = sharpShadow((shadowProjection * vec4(spot.x + beside.x, 0.0, spot.y + beside.y, 1.0)).xyz);
    float steep = smoothstep(0.04, 0.20, eye.y / max(away, 1.0));   // at a flat angle a shadow would be a row of dark specks
    sun = mix(1.0 - (0.75 - 0.15 * groundColor.w) * steep, 1.0, sun);
    float lit = mix(0.46, 1.26, up) * mix(1.0, vertexTexture.y, 0.5);
    lit = mix(1.0, lit, smoothstep(0.0, 1.0, seen));         // and short ones look like the ground
    shade = c.rgb * c.rgb * (lit * mownLight(c.a)) * onGrass(mix(shadeColor.rgb, fieldLight(spot), sun) + eye.w * up * through);
    shade += grassSheen(normalize(eye.xyz - place)) * ((0.6 * c.a + 0.2) * (0.25 + 3.0 * c.g * c.g) * lit);
    clear = clearness(place);
    gl_Position = onScreen(place);
}
#else
out vec4 picture;

void main() { picture = vec4(filmed(shade, clear), 1.0); }
#endif
