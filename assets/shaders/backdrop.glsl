// What lies out of focus: a small picture of the distance, blurred into discs of light, and then laid behind the sharp things.
// Alpha tells where people stand in it.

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
uniform vec4 points[POINTS];     // of a disc of light: across and up, as shares of the picture

void main()
{
#ifdef MELT
    vec4 sum = vec4(0.0);
    for (int i = 0; i < points.length(); i++)
        sum += texture(far, spot + points[i].xy);
    picture = sum / float(points.length());
#else
    // What is bright stays bright, and grows into a disc.
    vec4 sum = vec4(0.0);
    float people = 0.0;
    for (int i = 0; i < points.length(); i++)
    {
        vec4 c = texture(far, spot + points[i].xy);
        float square = dot(c.rgb, c.rgb);
        sum += vec4(c.rgb, 1.0) * (0.15 + square * square);
        people += c.a;
    }
    picture = vec4(sum.rgb / sum.w, people / float(points.length()));
#endif
}
#else
void main() { picture = vec4(texture(far, spot).rgb, 1.0); }
#endif
#endif
