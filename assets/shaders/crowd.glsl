#include "frame.glsl"

// People in the stands: pictures of people that turn to the eye, sit, clap, jump and wave as the mood goes.
// The picture has 16 persons side by side and 8 poses below each other: four seated, four on their feet.

VARYING vec2 spot;
VARYING vec4 shirt;     // how its colour differs from white, clearness of the air
VARYING vec3 light;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 7) in vec4 seat;        // place of the feet, yaw
layout(location = 8) in vec4 ownShirt;    // colour; alpha 1 follows the home team, 0 the visitors
layout(location = 9) in vec4 character;   // person, calm, rhythm, light

// How much of its place on the picture each pose fills, across and up: what is empty costs time too.
const vec2 poses[8] = vec2[](vec2(0.58, 0.62), vec2(0.57, 0.58), vec2(0.57, 0.62), vec2(0.72, 0.71),
    vec2(0.60, 0.82), vec2(0.72, 0.95), vec2(0.82, 0.85), vec2(0.80, 0.91));

void main()
{
    float time = right.w, mood = keyColor.w;
    float rhythm = character.z, calm = character.y;

    // Everybody gets up at a mood of their own and falls back after a while.
    float drift = 0.12 * sin(time * (0.23 + 0.31 * rhythm) + rhythm * 47.0);
    float heat = mood * 1.25 - calm + drift;
    float up = step(0.0, heat);
    float beat = time * (3.2 + 1.6 * rhythm) + rhythm * 40.0;
    float frame = up > 0.5 ? 4.0 + min(floor(heat * 4.0 + fract(beat * 0.2) * 1.99), 3.0)
        : floor(fract(time * 0.11 * (0.4 + rhythm) + rhythm * 13.0) * 2.0) + (mood > 0.3 ? 2.0 * step(0.5, fract(beat * 0.3)) : 0.0);
    float jump = up * max(0.0, sin(beat * 1.7)) * clamp(heat * 3.0, 0.0, 1.0) * 2.2;

    // Where people are small, nobody misses the legs that the row before them hides.
    float tall = 21.0 * length(vec3(viewProjection[0].y, viewProjection[1].y, viewProjection[2].y)) / onScreen(seat.xyz).w;
    float foot = 0.28 * (1.0 - smoothstep(0.10, 0.16, tall));
    vec2 card = vec2(vertexPlace.x, mix(foot, 1.0, vertexPlace.y)) * poses[int(frame)];
    vec2 across = normalize(right.xz);
    float size = fillColor.w > 0.0 ? 1.3 : 1.0;   // out of focus, each stands for two
    vec3 place = seat.xyz + vec3(across.x, 0.0, across.y) * (card.x * 10.5 * size);
    place.y += card.y * 21.0 * size + jump;
    spot = (vec2(floor(character.x * 15.99), frame) + vec2(card.x + 0.5, 1.0 - card.y)) / vec2(16.0, 8.0);

    float team = ownShirt.a;
    vec3 c = team > 0.9 ? homeColor.rgb : team < 0.1 ? awayColor.rgb : ownShirt.rgb * ownShirt.rgb;
    shirt = vec4(c * (1.65 + 1.1 * fract(rhythm * 7.3)) - 1.0, standClearness(place));
    vec3 inward = normalize(vec3(-seat.x, 500.0, -seat.z));
    float sun = (1.0 - groundColor.w) * max(key.y, 0.0) * 0.8;

    // Everybody stands in the shade of the row before him.
    float open = eye.w * character.w * mix(0.2, 1.25, vertexPlace.y);
    light = (keyColor.rgb * sun + lampColor.rgb * (0.42 * towerLight(place, inward)) + skyColor.rgb * 0.9) * open;
    gl_Position = onScreen(place);
}
#else
uniform sampler2D people;
out vec4 picture;

void main()
{
    // Alpha tells the shirt, which takes the team's colour, from skin, hair and trousers. Around people the picture is black.
    vec4 c = texture(people, spot);
    if (c.a < 0.25) discard;
    vec3 paint = c.rgb * c.rgb * light;
    // The cloth is white on the picture: all that fades out is dyed, so that no white is left around a shirt.
    paint += paint * shirt.rgb * clamp(4.2 - c.a * 6.0, 0.0, 1.0);
    picture = vec4(veiled(paint, shirt.w), 1.0);
}
#endif
