// Moves the vertices of a body with its bones.

layout(location = 0) in vec3 vertexPlace;
layout(location = 1) in vec3 vertexNormal;
layout(location = 2) in vec2 vertexTexture;
layout(location = 3) in vec4 vertexColor;
layout(location = 4) in vec4 vertexBones;
layout(location = 5) in vec4 vertexWeights;
layout(location = 6) in vec4 vertexMaterial;

uniform vec4 palette[231];

// The rows of the blended bone.
void blendBones(out vec4 x, out vec4 y, out vec4 z)
{
#ifdef TWO_BONES
    ivec2 bone = ivec2(vertexBones.xy) * 3;
    float second = vertexWeights.y / (vertexWeights.x + vertexWeights.y);
    x = mix(palette[bone.x], palette[bone.y], second);
    y = mix(palette[bone.x + 1], palette[bone.y + 1], second);
    z = mix(palette[bone.x + 2], palette[bone.y + 2], second);
#else
    ivec4 bone = ivec4(vertexBones) * 3;
    vec4 w = vertexWeights;
    x = palette[bone.x] * w.x + palette[bone.y] * w.y + palette[bone.z] * w.z + palette[bone.w] * w.w;
    y = palette[bone.x + 1] * w.x + palette[bone.y + 1] * w.y + palette[bone.z + 1] * w.z + palette[bone.w + 1] * w.w;
    z = palette[bone.x + 2] * w.x + palette[bone.y + 2] * w.y + palette[bone.z + 2] * w.z + palette[bone.w + 2] * w.w;
#endif
}
