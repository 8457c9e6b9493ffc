// What lies out of focus: a small picture of the distance, blurred into discs of light.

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
uniform vec4 radius;     // across and down, as shares of the picture; zero copies it as it is
out vec4 picture;

void main()
{
    if (radius.x <= 0.0)
    {
        picture = vec4(texture(far, spot).rgb, 1.0);
        return;
    }
    vec3 sum = vec3(0.0);
    float weight = 0.0;
    for (int i = 0; i < 28; i++)
    {
        float reach = sqrt((float(i) + 0.5) / 28.0), angle = float(i) * 2.39996;
        vec3 c = texture(far, spot + vec2(cos(angle), sin(angle)) * reach * radius.xy).rgb;
        float bright = 0.15 + dot(c, c) * dot(c, c);
        sum += c * bright;
        weight += bright;
    }
    picture = vec4(sum / weight, 1.0);
}
#endif
