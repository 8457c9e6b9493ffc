// What every shader knows about the frame, and how light becomes a colour on the screen.
// Lengths are world units (10 = 1 m). Colours are linear light; pictures and vertices hold its square root.

layout(std140) uniform Frame
{
    mat4 viewProjection;
    mat4 shadowProjection;
    vec4 nearShadow;  // middle of the finely drawn part of the shadow map, how much finer it is
    vec4 eye;         // place, exposure
    vec4 right;       // of the eye, seconds
    vec4 key;         // towards the strongest light, size of a shadow pixel
    vec4 keyColor;    // colour, excitement of the crowd
    vec4 rim;         // towards the light from behind, how much sharper the ground's pictures are wanted
    vec4 rimColor;    // colour, the number that the crowd holds up
    vec4 edge;        // towards the light behind those who are seen
    vec4 edgeColor;
    vec4 front;       // towards the soft light on those who are seen, 1 / length of it and the way to the eye together
    vec4 lampColor;   // of the towers as the stands see it, how much of the stands is air
    vec4 skyColor;    // colour, floodlights from 0 to 1
    vec4 groundColor; // colour, how much of the light comes from towers
    vec4 fillColor;   // colour, how far the eye sees sharply or 0
    vec4 fog;         // colour as the film sees it, density
    vec4 fieldColor;  // what key light and towers give to the ground, as the film sees it; 1 where the distance is out of focus
    vec4 shadeColor;  // what sky and stands give to the ground in the shade, as the film sees it
    vec4 bounceColor; // what the lit ground sends up to people
    vec4 homeColor;   // colour of the home team's followers, their mood from −1 to 1
    vec4 awayColor;
    vec4 towers[4];   // head of a floodlight tower, brightness
};

// How much of a thing is left behind the air in between. What lies nearer than a long lens stands from the pitch is never veiled.
#ifdef HAZE
float clearness(float away) { return exp2(-max(away - 720.0, 0.0) * fog.w); }
#else
float clearness(float away) { return 1.0; }
#endif

// Grass stays green in a warm light: it takes most of its brightness, and little of its hue.
vec3 onGrass(vec3 light) { return mix(light, vec3(0.70, 1.0, 1.10) * dot(light, vec3(0.35, 0.55, 0.10)), 0.75); }

// A low eye sees the mown bands best.
float mownLight(float lean) { return 1.0 + clamp(1.3 - 0.03 * eye.y, 0.0, 1.0) * (0.70 * lean - 0.33); }

#ifdef VERTEX
vec4 onScreen(vec3 place) { return viewProjection * vec4(place, 1.0); }

float clearness(vec3 place) { return clearness(distance(eye.xyz, place)); }

// Stands lie behind the air under their roofs, so that they never compete with the play.
// Out of focus they don't, and their colours may glow.
float standClearness(vec3 place) { return mix(clearness(place) * (1.0 - lampColor.w), 1.0, 0.3 * fieldColor.w); }
float standGlow() { return 1.0 + 0.3 * fieldColor.w; }

// The ground is sharp up close and fades to nothing where the picture goes out of focus.
float sharpness(vec3 place) { return fillColor.w > 0.0 ? 4.0 - 4.0 * distance(eye.xyz, place) / fillColor.w : 1.0; }

// At the feet of a low eye the ground is darker, as a photographer prints it: the look goes on to the people.
float foreground(vec2 place)
{
    vec2 way = place - eye.xz;
    float steep = eye.y * inversesqrt(dot(way, way) + eye.y * eye.y);
    return 1.0 - 0.42 * clamp(1.5 - 0.03 * eye.y, 0.0, 1.0) * smoothstep(0.05, 0.30, steep);
}

// Floodlights make a stage of the field's middle, the boards light the grass before them, and a low sun reaches the side before it more
// than the side behind.
float stageLight(vec2 place)
{
    float square = dot(place, place);
    float before = 0.004 * dot(place, key.xz);
    vec2 pool = sin(place * vec2(0.017, 0.022) + vec2(0.9, 0.4));   // where the beams of two towers cross
    float side = 0.36 * (1.0 - key.y) * before * inversesqrt(1.0 + before * before);
    float lamps = 0.56 * exp(-2.2e-5 * square) - 0.08 + 0.24 * pool.x * pool.y * smoothstep(2.0e4, 1.2e5, square);
    return (1.0 + groundColor.w * (lamps + 0.32 * smoothstep(1.8e5, 4.2e5, square)) + side) * foreground(place);
}

// Light on the open ground, as the film sees it.
vec3 fieldLight(vec2 place) { return fieldColor.rgb * stageLight(place) + eye.w * skyColor.rgb; }

// Light of the towers that falls on a surface; 1 is a flat surface in the middle of the field.
float towerLight(vec3 place, vec3 normal)
{
    float sum = 0.0;
    for (int i = 0; i < 4; i++)
    {
        vec3 way = towers[i].xyz - place;
        float square = dot(way, way);
        float before = clamp(dot(way.xz, towers[i].xz) * 2.0e-6 + 0.1, 0.0, 1.0);   // the lamps shine inwards only,
        before *= clamp(1.6 * way.y / towers[i].y, 0.0, 1.0);                       // and down
        sum += towers[i].w * before * max(dot(normal, way) * inversesqrt(square), 0.0) / (0.35 + square * 0.65e-6);
    }
    return sum;
}
#else
// Film curve, cool and deep in the shadows and a little warm in the lights.
vec3 filmed(vec3 c, vec3 shadows)
{
    const vec3 lights = vec3(1.015, 1.0, 0.985);
    c = (c * (2.51 * c + 0.03)) / (c * (2.43 * c + 0.59) + 0.14);
    c = sqrt(abs(c));
    float gray = dot(c, vec3(0.3, 0.59, 0.11));
    return c * (1.08 * lights) + (gray * (-0.08 * lights - shadows) + shadows);
}

vec3 filmed(vec3 c) { return filmed(c, vec3(-0.012, -0.011, 0.011)); }

vec3 developed(vec3 light) { return filmed(light * eye.w); }

// The same for light that has been exposed already, behind some air.
#ifdef HAZE
vec3 filmed(vec3 c, float clear) { return filmed(mix(fog.rgb, c, clear)); }
vec3 veiled(vec3 c, float clear) { return filmed(c, clear); }
#else
vec3 filmed(vec3 c, float clear) { return filmed(c); }
vec3 veiled(vec3 c, float clear) { return filmed(c, vec3(0.05, 0.04, 0.08)); }
#endif
#endif
