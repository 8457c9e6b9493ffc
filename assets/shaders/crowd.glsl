#include "frame.glsl"

// People in the stands: pictures of people that turn to the eye, sit, lean forward, jump and despair as the play goes.
// The picture has 32 persons side by side and 8 poses below each other: at ease twice, on the edge of the seat, in despair,
// on their feet to see, applauding, and twice beside themselves.

uniform sampler2D people;

VARYING vec2 spot;
VARYING vec4 shirt;     // how its colour differs from white, clearness of the air
VARYING vec4 light;     // colour, how much is lost from afar

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 7) in vec4 seat;        // place of the feet, yaw
layout(location = 8) in vec4 ownShirt;    // colour; alpha 1 follows the home team, 0 the visitors
layout(location = 9) in vec4 character;   // person, calm, rhythm, light

uniform vec4 larger;      // than people are

const vec3 plain[4] = vec3[](vec3(0.62), vec3(0.05, 0.06, 0.08), vec3(0.44, 0.48, 0.54), vec3(0.12, 0.20, 0.34));

void main()
{
    float time = right.w, rhythm = character.z, calm = character.y, team = ownShirt.a;
    float mood = team > 0.9 ? homeColor.w : team < 0.1 ? awayColor.w : keyColor.w;

    // Everybody gets up at a mood of their own and falls back after a while.
    float drift = 0.12 * sin(time * (0.23 + 0.31 * rhythm) + rhythm * 47.0);
    float heat = mood * 1.25 - calm + drift;
    float up = step(0.0, heat);
    float beat = time * (3.2 + 1.6 * rhythm) + rhythm * 40.0;
    float joy = clamp(mood * 2.2 - 1.3, 0.0, 1.0);
    float frame = up > 0.5 ? 4.0 + min(floor(fract(beat * 0.2) * 1.3 + joy * (0.8 + 2.5 * heat)), 3.0)
        : -mood > calm * 0.7 ? 3.0
        : heat > -0.32 ? 2.0
        : floor(fract(time * 0.07 * (0.4 + rhythm) + rhythm * 13.0) * 2.0);
    float jump = up * max(0.0, sin(beat * 1.7)) * joy * 2.2;

    // Where people are small, nobody misses the legs that the row before them hides.
    vec3 upwards = vec3(viewProjection[0].y, viewProjection[1].y, viewProjection[2].y);
    float tall = 21.0 * length(upwards) / onScreen(seat.xyz).w;
    bool isBlurred = fieldColor.w > 0.0;
    float far = 1.0 - smoothstep(isBlurred ? 0.12 : 0.10, isBlurred ? 0.24 : 0.40, tall);
    float foot = (up > 0.5 ? 0.30 : 0.36) * (1.0 - smoothstep(0.16, 0.26, tall));

    // The first pixel of everybody's place tells how far he reaches to the left, to the right and up: what is empty costs time too.
    float person = floor(character.x * 31.99);
    // Two of them have a number to hold up, a 4 and a 6. When it isn't the right one, they only cheer.
    if (frame == 6.0 && mod(person, 16.0) < 0.5 && rimColor.w != (person < 0.5 ? 4.0 : 6.0)) frame = 7.0;
    vec3 reach = texelFetch(people, textureSize(people, 0) / ivec2(32, 8) * ivec2(person, frame), 0).rgb;
    vec2 card = vec2(mix(-reach.x, reach.y, vertexPlace.x + 0.5), mix(foot, 1.0, vertexPlace.y) * reach.z);
    spot = (vec2(person, frame) + vec2(card.x + 0.5, 1.0 - card.y)) / vec2(32.0, 8.0);

    // Half of them are seen in a mirror, but nobody who may hold up a number.
    card.x *= mod(person, 16.0) > 0.5 && fract(rhythm * 127.5) > 0.5 ? -1.0 : 1.0;
    vec2 across = normalize(right.xz);
    float size = larger.x;
    // Seen from above they lean back, or nothing would be left of them.
    vec3 spine = normalize(normalize(upwards) + vec3(0.0, 1.0, 0.0));
    vec3 place = seat.xyz + vec3(across.x, 0.0, across.y) * (card.x * 10.5 * size) + spine * (card.y * 21.0 * size + jump);

    vec3 c = team > 0.9 ? homeColor.rgb : team < 0.1 ? awayColor.rgb : ownShirt.rgb * ownShirt.rgb;
    // Yellow and white must not outshine who plays before them.
    float gray = dot(c, vec3(0.3, 0.59, 0.11));
    // Who follows a team in black is seen all the same.
    c += max(0.10 - gray, 0.0) * vec3(0.85, 0.95, 1.25);
    gray = max(gray, 0.10);
    float dim = isBlurred ? sqrt(min(0.18 / gray, 1.0)) : 1.0;
    // Washed more or less often; and up close not everybody has come in his team's colour.
    c = dim * mix(c, vec3(gray), (isBlurred ? 0.28 - 0.14 * far : 0.28) + 0.2 * fract(rhythm * 31.0));
    c = mix(c, plain[int(fract(rhythm * 53.0) * 12.0) & 3], isBlurred && fract(rhythm * 53.0) < 0.34 ? 0.85 - 0.85 * far : 0.0);
    shirt = vec4(c * mix(1.4 + 1.1 * fract(rhythm * 7.3), 1.9, far) - 1.0, standClearness(place));
    vec3 inward = normalize(vec3(-seat.x, 500.0, -seat.z));
    // One side of the ground has the sun in the face, and by day the other has the light of the field.
    float facing = max(dot(inward, key.xyz), 0.0);
    float sun = mix(0.5 * key.y + 0.6 * facing, 0.45 * facing, groundColor.w);

    // Everybody stands in the shade of the row before him, and at night the upper rows lie in the dark.
    float upright = isBlurred ? mix(0.85, 1.20 + 0.35 * far, vertexPlace.y) : mix(mix(0.10, 0.55, far), mix(1.65, 1.25, far), vertexPlace.y);
    float lit = mix(1.1, 0.30 + character.w * (0.6 + 0.6 * character.w), groundColor.w);
    float open = eye.w * character.w * lit * upright * standGlow();
    vec3 fall = keyColor.rgb * sun + lampColor.rgb * (0.85 * towerLight(place, inward)) + skyColor.rgb * 0.9;
    // Nobody's skin and trousers are quite like those of whoever shares his picture.
    vec3 tone = 1.0 + (0.3 - 0.2 * far) * (fract(rhythm * vec3(61.0, 61.0 + 3.0 * calm, 61.0 - 3.0 * calm)) - 0.5);
    // Lamps above them are warm on heads and shoulders; what lies below has only the evening's blue.
    tone *= mix(vec3(1.0), mix(vec3(0.75, 0.9, 1.15), vec3(1.5, 1.16, 0.8), vertexPlace.y), fieldColor.w * (0.4 + 0.6 * far));
    // Close behind a player they leave the lamps to him.
    light = vec4(fall * tone * (isBlurred ? open * (1.0 - 0.54 * (1.0 - far) * min(2.0 * groundColor.w, 1.0)) : open), far);
    gl_Position = onScreen(place);
}
#else
out vec4 picture;

void main()
{
    // Alpha tells the shirt, which takes the team's colour, from skin, hair and trousers. Around people the picture is black.
    vec4 c = texture(people, spot, 0.7);
    if (c.a < 0.2) discard;
    // The cloth is white on the picture: all that fades out is dyed, so that no white is left around a shirt.
    float cloth = clamp(4.2 + 1.1 * light.w - c.a * 6.0, 0.0, 1.0);
    // From afar a face or a cap is no bright speck, and everybody is seen by his shirt.
    vec3 calm = vec3(0.035, 0.070, 0.082) * cloth + vec3(0.115, 0.080, 0.068);
    vec3 paint = mix(c.rgb * c.rgb, calm, 0.2 * light.w) * light.rgb * (shirt.rgb * cloth + 1.0 + 0.65 * light.w * (1.0 - cloth));
    // Where the picture has several samples a pixel, an edge covers some of them.
    picture = vec4(veiled(paint, shirt.w), clamp(c.a * 2.6 - 0.4, 0.0, 1.0));
}
#endif
