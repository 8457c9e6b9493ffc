#include "frame.glsl"

// People: cloth, skin and varnish under the key light, with a bright edge from behind.

VARYING vec3 smoothNormal;
VARYING vec3 toEye;
VARYING vec3 shadowSpot;
VARYING vec3 turnX;
VARYING vec3 turnY;
VARYING vec3 turnZ;
VARYING vec2 spot;
VARYING vec4 tint;
VARYING vec4 material;

#ifdef VERTEX
#include "skin.glsl"

void main()
{
    vec4 x, y, z;
    blendBones(x, y, z);
    vec4 rest = vec4(cornerPlace, 1.0);
    vec3 place = vec3(dot(x, rest), dot(y, rest), dot(z, rest));
    turnX = x.xyz;
    turnY = y.xyz;
    turnZ = z.xyz;
    smoothNormal = cornerNormal;
    toEye = eye.xyz - place;
    shadowSpot = (shadowProjection * vec4(place, 1.0)).xyz + vec3(0.0, 0.0, -0.0012);
    spot = cornerTexture;
    tint = cornerColor;
    material = cornerMaterial;
    gl_Position = onScreen(place);
}
#else
#include "shadow.glsl"

uniform sampler2D albedo;
uniform sampler2D relief;
out vec4 picture;

void main()
{
    vec3 paint = texture(albedo, spot).rgb * tint.rgb;
    paint *= paint;
    vec4 baked = texture(relief, spot);
    vec3 fine = baked.xyz * 2.0 - 1.004;
    fine.x *= material.z > 0.5 ? -1.0 : 1.0;
    vec3 resting = mix(smoothNormal, fine, material.w);
    float crease = mix(1.0, baked.a, material.w);
    vec3 n = normalize(vec3(dot(turnX, resting), dot(turnY, resting), dot(turnZ, resting)));
    float away = length(toEye);
    vec3 v = toEye / away;
    float open = tint.a * tint.a * crease;
    float skin = material.y;
    float gloss = material.x;
    paint *= 0.55 + 0.45 * crease;

    // Skin lets light through: it wraps around, and red goes farthest.
    float facing = dot(n, key.xyz);
    float shadow = softShadow(shadowSpot);
    float wrap = 0.10 + 0.22 * skin;
    float lit = max((facing + wrap) / (1.0 + wrap), 0.0);
    vec3 diffuse = mix(vec3(lit), vec3(lit, lit * lit * 0.55 + lit * 0.45, lit * lit * 0.7 + lit * 0.3), skin * 0.8);
    diffuse *= mix(1.0, shadow, clamp(facing * 6.0 + 0.6, 0.0, 1.0));

    float behind = max(dot(n, rim.xyz), 0.0);
    float edge = 1.0 - max(abs(dot(n, v)), 0.16);
    edge *= edge;
    vec3 around = mix(groundColor.rgb, skyColor.rgb, n.y * 0.5 + 0.5) * open;
    float opposite = dot(n, normalize(vec3(-key.x, 0.42, -key.z) * vec3(1.0, 1.0, 1.0))) * 0.5 + 0.5;
    vec3 light = keyColor.rgb * diffuse * mix(0.55, 1.0, open) + around + rimColor.rgb * (behind * 0.26 * open)
        + fillColor.rgb * (opposite * opposite * mix(0.4, 1.0, open));
    vec3 c = paint * light;

    vec3 middle = normalize(v + key.xyz);
    float sharp = exp2(2.0 + gloss * 7.0);
    float shine = pow(max(dot(n, middle), 0.0), sharp) * (sharp + 8.0) * 0.04 * (0.04 + 0.10 * gloss * gloss);
    c += keyColor.rgb * (shine * shadow * max(facing, 0.0) * open * 2.0);
    c += rimColor.rgb * (edge * (0.10 + 0.9 * behind) * open * 0.6) + skyColor.rgb * (edge * (0.05 + gloss * 0.22) * open);
    picture = vec4(developed(throughAir(c, exp2(-away * fog.w))), 1.0);
}
#endif
