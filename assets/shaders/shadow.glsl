// Shadows of the strongest light. Without SHADOWS everything is lit.

#ifdef SHADOWS
uniform sampler2DShadow shadowMap;

// The left half of the map shows everybody who matters, the right half the nearest of them again, more finely.
// Its outermost pixels are empty, so that all beyond them is lit.
vec3 onMap(vec3 spot)
{
    vec2 fine = (spot.xy - nearShadow.xy) * nearShadow.zw;
    bool isFine = max(abs(fine.x), abs(fine.y)) < 0.49;
    return vec3(isFine ? vec2(0.75 + 0.5 * fine.x, 0.5 + fine.y) : vec2(0.5 * clamp(spot.x, 0.0, 0.999), spot.y), spot.z);
}

float sharpShadow(vec3 spot) { return texture(shadowMap, onMap(spot)); }

// Three looks around the spot.
float softShadow(vec3 spot)
{
    spot = onMap(spot);
    float sum = texture(shadowMap, vec3(spot.xy + vec2(1.45, 0.40) * key.w, spot.z))
        + texture(shadowMap, vec3(spot.xy + vec2(-1.07, 1.06) * key.w, spot.z))
        + texture(shadowMap, vec3(spot.xy + vec2(-0.38, -1.46) * key.w, spot.z));
    return sum / 3.0;
}

// On the ground the edge is twice as wide.
float groundShadow(vec3 spot)
{
    spot = onMap(spot);
    vec4 around = vec4(2.3, 0.9, -0.9, 2.3) * key.w;
    return 0.25 * (texture(shadowMap, vec3(spot.xy + around.xy, spot.z)) + texture(shadowMap, vec3(spot.xy - around.xy, spot.z))
        + texture(shadowMap, vec3(spot.xy + around.zw, spot.z)) + texture(shadowMap, vec3(spot.xy - around.zw, spot.z)));
}
#else
float groundShadow(vec3 spot) { return 1.0; }
float sharpShadow(vec3 spot) { return 1.0; }
float softShadow(vec3 spot) { return 1.0; }
#endif
