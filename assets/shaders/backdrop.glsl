// What lies out of focus: a small picture of the distance, blurred into discs of light, and then laid behind the sharp things.
// Alpha tells where people stand in it.

#include "frame.glsl"

VARYING vec2 spot;
#ifdef BEAMS
VARYING vec2 beam;      // the way from the light that shines into the picture
VARYING vec3 air;       // in which it is seen
#endif

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

void main()
{
    spot = vertexPlace.xy * 0.5 + 0.5;
    gl_Position = vec4(vertexPlace.xy, 0.99999, 1.0);
#ifdef BEAMS
    // The light behind people stands above a corner of the picture.
    float side = dot(edge.xyz, right.xyz);
    beam = (spot - vec2(0.5 + 0.6 * side, 1.08)) * vec2(1.2, 1.45);
    vec3 light = edgeColor.rgb + 0.4 * keyColor.rgb;
    air = light / max(light.r, max(light.g, light.b));
#endif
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
#elif defined(BEAMS)
// The light behind people makes the air before the stands glow in a few broad beams, and leaves the corner across from it in the dark: so
// people stand out from them.
void main()
{
    vec4 seen = texture(far, spot);
    vec3 c = seen.rgb;
    float square = dot(beam, beam);
    float slope = beam.x / (0.25 - beam.y);
    float rays = 0.70 + 0.34 * sin(11.0 * slope + 1.0) * sin(4.3 * slope);
    float near = max(1.0 - 0.75 * square, 0.0);
    float glow = rays * near * near;
    c *= 1.0 - 0.22 * clamp(0.5 * square - 0.35, 0.0, 1.0) + air * (0.55 * glow);
    picture = vec4(c + (1.0 - c) * air * ((0.10 + 0.26 * groundColor.w) * glow), seen.a);
}
#else
void main() { picture = vec4(texture(far, spot).rgb, 1.0); }
#endif
#endif
