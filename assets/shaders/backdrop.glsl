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
uniform vec4 disc[POINTS];

void main()
{
#ifdef SLIGHT
    vec3 sum = vec3(0.0);
    for (int i = 0; i < disc.length(); i++)
        sum += texture(far, spot + disc[i].xy * radius.xy).rgb;
    picture = vec4(sum / float(disc.length()), 1.0);
#else
    // What is bright stays bright, and grows into a disc.
    vec4 sum = vec4(0.0);
    for (int i = 0; i < disc.length(); i++)
    {
        vec3 c = texture(far, spot + disc[i].xy * radius.xy).rgb;
        float square = dot(c, c);
        sum += vec4(c, 1.0) * (0.15 + square * square);
    }
    picture = vec4(sum.rgb / sum.w, 1.0);
#endif
}
#else
void main() { picture = vec4(texture(far, spot).rgb, 1.0); }
#endif
#endif
