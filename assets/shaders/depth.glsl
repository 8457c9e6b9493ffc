#include "frame.glsl"

// What the key light sees: only how far away things are.

#ifdef VERTEX
#include "skin.glsl"

void main()
{
    vec4 x, y, z;
    blendBones(x, y, z);
    vec4 rest = vec4(vertexPlace, 1.0);
    vec4 place = shadowProjection * vec4(dot(x, rest), dot(y, rest), dot(z, rest), 1.0);
    gl_Position = vec4(place.xyz * 2.0 - 1.0, 1.0);
}
#else
void main() { }
#endif
