#include "frame.glsl"

// The panorama, always as far away as can be.

VARYING vec2 spot;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 2) in vec2 vertexTexture;

void main()
{
    spot = vertexTexture;
    gl_Position = onScreen(eye.xyz + vertexPlace).xyww;
}
#else
uniform sampler2D panorama;
out vec4 picture;

void main() { picture = vec4(texture(panorama, spot).rgb, 1.0); }
#endif
