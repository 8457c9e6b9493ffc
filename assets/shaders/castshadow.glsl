#include "frame.glsl"

// Shadows of the strongest light on the ground. Only here is the map asked: most of a field lies in no shadow.

VARYING vec3 shadowSpot;
VARYING vec3 spot;      // x and z; fades to nothing where the picture goes out of focus
VARYING vec3 lit;       // light on open ground

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

uniform vec4 boxes[48]; // from and to, along the shadows and across them
uniform vec4 way;       // of the shadows, half the width and length of what is bare around the middle of the field

void main()
{
    vec4 box = boxes[gl_InstanceID];
    vec2 at = way.xy * mix(box.x, box.z, vertexPlace.y) + vec2(way.y, -way.x) * mix(box.y, box.w, vertexPlace.x + 0.5);
    vec3 place = vec3(at.x, 0.0, at.y);
    // Seen along the grass it would be a hairline, and from a low eye the shade of a chest is a spot beside the man.
    float slope = eye.y / distance(eye.xyz, place);
    float steep = smoothstep(0.008, 0.022, slope) * (0.5 + 0.5 * smoothstep(0.06, 0.16, slope));
    spot = vec3(at, clamp(sharpness(place), 0.0, 1.0) * steep);
    lit = fieldLight(at);
    // A little below the soles, or feet would stand beside their shadow.
    shadowSpot = (shadowProjection * vec4(place, 1.0)).xyz + vec3(0.0, 0.0, 0.008);
    gl_Position = onScreen(place);
    gl_Position.z -= 0.00001 * gl_Position.w;
}
#else
#include "shadow.glsl"

uniform vec4 way;
out vec4 picture;

#if defined(SHADOWS) && defined(FINE)
// How much is lit around a spot of what hides the light from so far above.
float litAround(vec3 spot, float wide, float above, int looks)
{
    float scale = wide * length(vec3(shadowProjection[0].x, shadowProjection[1].x, shadowProjection[2].x));
    float sum = 0.0;
    spot.z -= above * length(vec3(shadowProjection[0].z, shadowProjection[1].z, shadowProjection[2].z));
    for (int i = 0; i < looks; i++)
    {
        float turn = 2.39996 * float(i), far = sqrt((float(i) + 0.5) / float(looks)) * scale;
        sum += texture(shadowMap, onMap(spot + vec3(vec2(cos(turn), sin(turn)) * far, 0.0)));
    }
    return sum / float(looks);
}

// A bank of lamps leaves a clear edge at the feet and a soft one where the shade of the head falls.
float wideShadow(vec3 spot)
{
    float legs = litAround(spot, 0.35, 9.0, 16) - litAround(spot, 0.35, 0.0, 16);
    return clamp(litAround(spot, 0.8, 9.0, 32) - legs, 0.0, 1.0);
}
#else
float wideShadow(vec3 spot) { return groundShadow(spot); }
#endif

const vec3 grass = vec3(0.15, 0.25, 0.07), earth = vec3(0.42, 0.35, 0.21);

void main()
{
    vec3 paint = abs(spot.x) < way.z && abs(spot.y) < way.w ? earth : grass;
    // The other towers light what one of them doesn't reach.
    float least = 0.2 + 0.1 * groundColor.w;
    vec3 dimmed = mix(shadeColor.rgb, lit, mix(least, 1.0, wideShadow(shadowSpot)));
    picture = vec4(mix(vec3(1.0), filmed(paint * dimmed) / filmed(paint * lit), spot.z), 1.0);
}
#endif
