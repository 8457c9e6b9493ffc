#include "frame.glsl"

// The panorama, always as far away as can be.

VARYING vec2 spot;

#ifdef VERTEX
layout(location = 0) in vec3 cornerPlace;
layout(location = 2) in vec2 cornerTexture;

void main()
{
    spot = cornerTexture;
    gl_Position = onScreen(eye.xyz + cornerPlace).xyww;
}
#else
uniform sampler2D panorama;
out vec4 picture;

void main() { picture = vec4(texture(panorama, spot).rgb, 1.0); }
#endif
