// What lies out of focus: a small picture of the distance, blurred into discs of light, and then laid behind the sharp things.

VARYING vec2 spot;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

void main()
{
    spot = vertexPlace.xy * 0.5 + 0.5;
    gl_Position = vec4(vertexPlace.xy, 0.99999, 1.0);
}
#else
uniform sampler2D far;
out vec4 picture;

#ifdef BLUR
uniform vec4 radius;     // across and down, as shares of the picture

#ifdef SWIFT
const int samples = 14;
#else
const int samples = 28;
#endif

void main()
{
    vec3 sum = vec3(0.0);
    float weight = 0.0;
    for (int i = 0; i < samples; i++)
    {
        float reach = sqrt((float(i) + 0.5) / float(samples)), angle = float(i) * 2.39996;
        vec3 c = texture(far, spot + vec2(cos(angle), sin(angle)) * reach * radius.xy).rgb;
        float bright = 0.15 + dot(c, c) * dot(c, c);
        sum += c * bright;
        weight += bright;
    }
    picture = vec4(sum / weight, 1.0);
}
#else
void main() { picture = vec4(texture(far, spot).rgb, 1.0); }
#endif
#endif
