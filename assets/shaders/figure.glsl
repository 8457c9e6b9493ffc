#include "frame.glsl"

// People: cloth, skin and varnish under the key light, with a bright edge from behind.

VARYING vec3 smoothNormal;
VARYING vec4 toEye;         // and how near to the lit ground
VARYING float behind;    // how far the body turns to the light behind it
#ifdef VERTEX_SHADOWS
VARYING float sunny;     // how much of the key light reaches it
#else
VARYING vec3 shadowSpot;
#endif
VARYING vec3 turnX;
VARYING vec3 turnY;
VARYING vec3 turnZ;
VARYING vec4 spot; // in the body's pictures, how far a bent limb pulls the cloth, and how far the body turns to the eye
VARYING vec4 tint;
VARYING vec4 material;
VARYING vec4 bareness;   // how much of it is a face or an arm, and not the nape or the throat; how much an arm; how much hair; and how sharp its shine

#ifdef VERTEX
#include "skin.glsl"
#include "shadow.glsl"

uniform vec4 bends[2]; // right and left: arm, thigh, knee

float pulled()
{
    vec4 limb = mix(bends[1], bends[0], smoothstep(-1.2, 1.2, vertexPlace.x));
    return vertexPlace.y > 9.1 ? limb.x : mix(limb.z, limb.y, smoothstep(5.8, 7.2, vertexPlace.y));
}

void main()
{
    vec4 x, y, z;
    blendBones(x, y, z);
    vec4 rest = vec4(vertexPlace, 1.0);
    vec3 place = vec3(dot(x, rest), dot(y, rest), dot(z, rest));
    turnX = x.xyz;
    turnY = y.xyz;
    turnZ = z.xyz;
    smoothNormal = vertexNormal;
    toEye = vec4(eye.xyz - place, exp2(-0.16 * max(place.y, 0.0)));
    vec3 n = normalize(vec3(dot(x.xyz, vertexNormal), dot(y.xyz, vertexNormal), dot(z.xyz, vertexNormal)));
    behind = dot(n, edge.xyz);
    vec3 onLight = (shadowProjection * vec4(place, 1.0)).xyz + vec3(0.0, 0.0, -0.0012);
#ifdef VERTEX_SHADOWS
    sunny = softShadow(onLight);
#else
    shadowSpot = onLight;
#endif
    spot = vec4(vertexTexture, pulled(), dot(n, normalize(toEye.xyz)));
    tint = vertexColor;
    float belowJaw = 16.13 - 0.55 * vertexPlace.z - vertexPlace.y;
    float throat = smoothstep(0.0, 0.2, belowJaw) * smoothstep(14.2, 15.4, vertexPlace.y);
    bareness.y = smoothstep(1.3, 1.7, abs(vertexPlace.x));
    bareness.x = mix(smoothstep(-0.7, 0.1, vertexNormal.z) * (1.0 - 0.7 * throat), 0.9, bareness.y);
    material = vertexMaterial;
    // The jaw's shade lies on the neck in any light, or a head would be stuck on.
    tint.rgb *= 1.0 - 0.27 * throat * material.y * (1.0 - bareness.y);
    // On a head nothing but hair has its two glosses.
    float hairGloss = min(abs(vertexMaterial.x - 0.30), abs(vertexMaterial.x - 0.36));
    bareness.z = step(hairGloss, 0.004) * step(15.0, vertexPlace.y) * (1.0 - vertexMaterial.y);
    bareness.w = exp2(2.0 + vertexMaterial.x * 7.0 - 1.5 * vertexMaterial.y);
    gl_Position = onScreen(place);
}
#else
#ifdef VERTEX_SHADOWS
float keyShadow() { return sunny; }
#else
#include "shadow.glsl"
float keyShadow() { return softShadow(shadowSpot); }
#endif

uniform sampler2D albedo;
uniform sampler2D relief;
out vec4 picture;

#ifdef METAL
// What polished metal mirrors: a bright sky over dark ground, a wide lamp to the left of the eye and a slim one to its right.
float mirrored(vec3 ray)
{
    float sky = smoothstep(-0.7, 0.4, ray.y);
    float side = dot(ray, right.xyz);
    float lamps = 2.6 * (1.0 - smoothstep(0.09, 0.3, abs(side + 0.62))) + 1.2 * (1.0 - smoothstep(0.06, 0.2, abs(side - 0.8)));
    return 0.1 + 0.42 * sky + lamps * (0.3 + 0.7 * sky);
}
#endif

// Where cloth or a cheek turns away, the card would choose a size that is far too small, and letters would melt.
#ifdef HAZE
vec4 painted()
{
    vec2 size = vec2(textureSize(albedo, 0));
    vec2 across = dFdx(spot.xy) * size, down = dFdy(spot.xy) * size;
    float longest = max(dot(across, across), dot(down, down));
    float area = max(abs(across.x * down.y - across.y * down.x), 0.12 * longest);
    return textureLod(albedo, spot.xy, 0.5 * log2(area) - 0.5);
}
#else
vec4 painted() { return texture(albedo, spot.xy); }
#endif

#ifdef FADING
uniform vec4 share;

// Dots that are spread as evenly as can be.
bool isGone() { return fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715)))) >= share.x; }
#endif

void main()
{
#ifdef FADING
    if (isGone()) discard;
#endif
    vec4 colour = painted();
    vec3 dye = colour.rgb * tint.rgb * (1.0 + spot.z * (0.76 * colour.a - 0.38));
    vec3 paint = dye * dye;
    vec4 baked = texture(relief, spot.xy);
    vec3 fine = baked.xyz * 2.0 - 1.004;
    fine.x *= material.z > 0.5 ? -1.0 : 1.0;
    vec3 resting = mix(smoothNormal, fine, material.w * (1.5 - 0.5 * material.y));
    float crease = mix(1.0, baked.a, material.w * (0.5 + 0.5 * material.y));
    vec3 n = normalize(vec3(dot(turnX, resting), dot(turnY, resting), dot(turnZ, resting)));
    float away = length(toEye.xyz);
    vec3 v = toEye.xyz / away;
    float open = tint.a * tint.a * crease;
    float skin = material.y;
    float gloss = material.x;
    float isEye = skin * step(0.95, gloss);
    paint += skin * 0.12 * (dot(paint, vec3(0.3, 0.59, 0.11)) - paint);   // the film deepens colours, and faces would turn orange

    // Skin lets light through: it wraps around, and red goes farthest, so that no shade on a face is grey.
    // Cloth lets its own colour through.
    vec3 inner = skin > 0.5 ? vec3(0.28, 0.17, 0.13) * (1.0 - isEye) : paint * (0.42 - 0.42 * gloss);
    float facing = dot(n, key.xyz);
    // Light sinks in between the strands and comes out beyond the edge of the shade: a parting would split a head in a dark half and a bright one.
    float hair = bareness.z;
    facing = mix(facing, 0.25 + 0.52 * facing, hair);
    // The brim's shadow is too coarse for a face: at full strength it would look like a scar. An arm in the shade of its body is
    // a little darker, but no browner than the face.
    float ahead = bareness.x;
    float shadow = mix(1.0, keyShadow(), 0.7 - 0.52 * skin * (1.0 - 0.3 * bareness.y));
    vec3 diffuse = max(mix(vec3(facing), vec3(1.0), 0.02 + 0.13 * skin + 0.4 * inner), 0.0) * mix(1.0, shadow, clamp(facing * 3.0, 0.0, 1.0));
    vec3 reached = mix(vec3(open), vec3(1.0), inner);
    paint *= mix(vec3(0.50 + 0.50 * crease), vec3(1.0), inner);

    float square = abs(dot(n, v));
    // What turns away from the eye is a little darker, and skin redder: it makes bodies round in any light.
    paint *= mix(mix(vec3(0.62, 0.58, 0.56), vec3(0.80, 0.68, 0.63), skin), vec3(1.06), square);
    float outline = 1.0 - max(square, 0.16);
    outline *= outline;

    // The soft light leaves one side dark, and on skin its edge is red.
    float turned = dot(n, front.xyz);
    vec3 soft = max(mix(vec3(turned), vec3(1.0), 0.2 + 0.3 * inner), 0.0);
    // Near the ground a body hides the sky from itself, and the lit ground shines up at it.
    float low = toEye.w;
    vec3 shade = mix(groundColor.rgb + bounceColor.rgb * (0.35 + 0.8 * low), skyColor.rgb * (1.0 - 0.5 * low), n.y * 0.5 + 0.5);
    shade = mix(shade, vec3(1.04, 0.98, 0.96) * dot(shade, vec3(0.3, 0.5, 0.2)), 0.6 * skin);
    // Dark skin needs more of the soft light, or a helmet would leave nothing of the face; a beard needs none, and a nape would shine.
    float bare = skin * smoothstep(0.05, 0.15, colour.r * colour.r);
    float lifted = bare * (0.25 + 0.75 * ahead);
    vec3 around = shade * reached + fillColor.rgb * soft * (0.2 + lifted * (1.50 - 1.45 * paint.r) + (0.6 - 0.2 * (1.0 - skin)) * reached * (1.0 - 0.35 * low)) + 0.75 * isEye;
    // A low sun and the lamps behind somebody would turn his face orange.
    const vec3 pale = vec3(1.06, 1.0, 0.95), gray = vec3(0.3, 0.5, 0.2);
    vec3 sun = mix(keyColor.rgb, pale * dot(keyColor.rgb, gray), max(0.75 * skin, 0.65 * hair));
    vec3 lamps = mix(edgeColor.rgb, pale * dot(edgeColor.rgb, gray), max(0.75 * skin, 0.65 * hair));
    vec3 fall = sun * diffuse * (0.55 + 0.45 * reached) * (1.0 - 0.35 * skin) + around * (1.0 + 0.1 * skin);
    // The pitch is a reflector: where a face would lie in the dark, it gets warm light from below and from the side of the eye.
    float wanted = (4.30 - 5.4 * paint.r) * (0.55 + 0.45 * square - 0.12 * n.y);
    fall += vec3(1.08, 1.0, 0.90) * (bare * ahead * 0.80 * max(wanted - dot(fall, gray), 0.0));
    // One side of everybody is in the light and the other in a warm shade, in any weather: without it, a bright day makes masks of faces.
    fall *= mix(mix(vec3(0.70, 0.72, 0.78), vec3(0.78, 0.70, 0.66), skin), mix(vec3(1.16), vec3(1.27, 1.28, 1.28), skin), clamp(0.14 + 0.92 * turned, 0.0, 1.0));
    // In a fold, light strikes the cloth more than once and takes on its colour each time: yellow turns golden there, not green like a stain.
    vec3 own = paint / max(max(paint.r, paint.g), max(paint.b, 0.001));
    paint *= mix(vec3(1.0), own, 0.6 * (1.0 - skin) * (1.0 - hair) * clamp(1.5 - 1.2 * dot(fall, gray), 0.0, 1.0));
    vec3 c = paint * fall;
#ifdef METAL
    if (gloss - skin > 0.98)
        c = paint * keyColor.rgb * (0.6 * mirrored(reflect(-v, n)));
#endif

    float sharp = bareness.w;
    float shine = exp2(1.4 * sharp * (dot(n, v + front.xyz) * front.w - 1.0)) * (sharp + 8.0) * 0.04 * (0.06 + 0.10 * gloss * gloss + 0.10 * skin);
    // The lamps behind somebody draw a thin bright line around him, which parts him from the stands. No seam and no fold catches it:
    // the body turns away there as well as the cloth, and so does the plain face under both.
    float dark = (1.0 - skin) * (1.0 - hair) * clamp(1.3 - 13.0 * dot(paint, vec3(0.3, 0.59, 0.11)), 0.0, 1.0);
    vec3 face = cross(dFdx(toEye.xyz), dFdy(toEye.xyz));
    float shown = abs(dot(face, v));
    float plain = shown * inversesqrt(dot(face, face));
    float halo = clamp(1.25 - 4.0 * max(max(abs(spot.w), square), 0.8 * plain), 0.0, 1.0) * clamp(0.35 + 1.2 * behind + 0.65 * dark, 0.0, 1.0) * open * open;
    // Where a thigh or a wrist lies along the view, the line would run into a white patch: it is never wider than a finger.
    vec2 slope = vec2(dFdx(spot.w), dFdy(spot.w));
    halo *= clamp(2.0 - 24.0 * abs(spot.w) * sqrt(shown / max(dot(slope, slope), 1e-9)), 0.0, 1.0);
    vec3 sheen = fillColor.rgb * (shine * 2.0) + skyColor.rgb * ((0.09 + gloss * 0.22 + 0.30 * dark) * outline);
    vec3 glow = lamps * (open * (1.0 - isEye) * mix(1.0, 0.4 + 0.6 * ahead, skin));

    // Skin glistens, but not the beard and the brows that are painted on it.
    sheen *= 1.0 - skin + lifted;

    // What is matt shines in its own colour. The catch-light that is painted in an eye shines in any shade.
    c += sheen * mix(min(dye * 1.1 + 0.24, 1.0), vec3(1.0), smoothstep(0.45, 0.75, gloss)) * (open * (1.0 - isEye));
    c += glow * (paint * ((2.1 - 0.9 * skin) * max(dot(n, edge.xyz), 0.0) * (1.0 - 0.65 * hair)) + (0.12 + 0.70 * dye + dark * vec3(0.55, 0.62, 0.74)) * ((1.0 - 0.62 * skin) * halo));
    c += isEye * 3.0 * smoothstep(0.75, 0.95, paint.b);

    // Strong light turns every colour a little towards white, or a red shirt would be one flat patch; but no more than that, or it fades.
    c *= 0.97 * eye.w;
    // The film bleaches what is bright, and a face, which has the most light, would be a pale mask over tanned arms: skin keeps its colour.
    // Teeth are white by themselves.
    float bright = max(c.r - 0.5, 0.0);
    float coloured = 3.6 * skin * (1.0 - isEye) * max(1.0 - paint.b / max(paint.r, 0.001), 0.0);
    c *= (0.5 + bright / (1.0 + coloured * bright)) / (0.5 + bright);
    picture = vec4(filmed(c + vec3(0.03, 0.026, 0.010) * min(dot(c, c), 2.6), clearness(away)), 1.0);
}
#endif
