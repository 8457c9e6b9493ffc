// Shadows of the strongest light. Without SHADOWS everything is lit.

#ifdef SHADOWS
uniform sampler2DShadow shadowMap;

bool inShadowMap(vec3 spot) { return all(equal(clamp(spot, 0.0, 1.0), spot)); }

float sharpShadow(vec3 spot) { return inShadowMap(spot) ? texture(shadowMap, spot) : 1.0; }

float softShadow(vec3 spot)
{
    if (!inShadowMap(spot)) return 1.0;
    vec2 a = vec2(key.w, key.w * 0.4), b = vec2(-a.y, a.x);
    return 0.25 * (texture(shadowMap, vec3(spot.xy + a, spot.z)) + texture(shadowMap, vec3(spot.xy - a, spot.z))
        + texture(shadowMap, vec3(spot.xy + b, spot.z)) + texture(shadowMap, vec3(spot.xy - b, spot.z)));
}
#else
float sharpShadow(vec3 spot) { return 1.0; }
float softShadow(vec3 spot) { return 1.0; }
#endif
