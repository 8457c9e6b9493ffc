#include "frame.glsl"

// Shadows without an edge map: one for every light, from where somebody stands to where his head's shade falls, and a dark rim
// where feet and things touch the ground. The last one of each person is a soft pool right below him, whatever the light. A thing
// has only one, that of the key light.

VARYING vec2 at;
VARYING vec2 spot;            // the same for the body's shade, as the eye sees it
flat VARYING vec4 feet;       // left and right on the ground
flat VARYING vec4 trunk;      // shade of the hips and of the head
flat VARYING vec4 look;       // thickness, length at which the shade is gone, its strength, how wide its edge is
flat VARYING vec4 under;      // what lies straight below them
flat VARYING vec2 touch;      // strength of the rim there
flat VARYING vec3 sight;      // the way to the eye over the ground; how much of a length along it counts
flat VARYING vec4 shoes;      // in which directions they point, and how much longer they are than wide

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;

uniform vec4 casters[128];  // four for each: left foot and thickness, right foot and how the left one is turned, hips and 1 for a thing, head and how the right foot is turned
uniform vec4 lights;        // how many lamps, strength of a lamp's shadow, of a thing's, 1 to fade with the sharp ground
uniform vec4 pool;          // how strong it is, 1 if the only lamp is the key light
uniform vec4 blades;        // where the first ones stand, where there are none any more, how high they cover the ground

// How high the grass covers the ground: what is drawn higher than that would lie over the toes of a shoe.
float covered(vec2 place)
{
    float bare = step(abs(place.x), 16.5) * step(abs(place.y), 121.0);
    float seen = min(1.6 * (blades.y - distance(place, eye.xz)) / (blades.y - blades.x), 1.5 * sharpness(vec3(place.x, 0.0, place.y)) - 0.9);
    return blades.z * (1.0 - bare) * clamp(seen, 0.0, 1.0);
}

vec2 shade(vec3 point, vec2 slope) { return point.xz + slope * point.y; }

void main()
{
    int count = int(lights.x) + 1;
    int first = gl_InstanceID / count * 4, which = gl_InstanceID % count;
    vec4 left = casters[first], right = casters[first + 1];
    vec3 hips = casters[first + 2].xyz, head = casters[first + 3].xyz;
    bool isKey = which == count - 1;

    // Low lamps would draw shadows over half the field.
    vec3 way = isKey || pool.y > 0.0 ? key.xyz : normalize(towers[which].xyz - vec3(hips.x, 0.0, hips.z));
    vec2 slope = -way.xz / max(way.y, 0.05);
    slope *= min(1.0, 1.4 / max(length(slope), 0.001));
    bool isPool = isKey && casters[first + 2].w == 0.0;
    if (isPool)
        slope = vec2(0.0);
    feet = vec4(shade(left.xyz, slope), shade(right.xyz, slope));
    trunk = vec4(shade(hips, slope), shade(head, slope));

    // Below a man in the air it is wider and fainter.
    float lift = min(left.y, right.y);
    float strength = (isPool ? pool.x : isKey ? lights.z : lights.y * (1.0 - casters[first + 2].w)) / (1.0 + 0.08 * lift);
    float fade = lights.w > 0.0 ? clamp(sharpness(vec3(hips.x, 0.0, hips.z)), 0.0, 1.0) : 1.0;
    float tall = max(head.y, 1.0);
    look = vec4(left.w + 0.03 * lift, 1.5 * tall, strength * fade, isPool ? 2.6 : 1.0 - 0.55 * casters[first + 2].w);
    float isPerson = 1.0 - casters[first + 2].w;
    vec2 turns = vec2(casters[first + 1].w, casters[first + 3].w);
    shoes = vec4(sin(turns.x), cos(turns.x), sin(turns.y), cos(turns.y)) * isPerson;

    // The rim is gone as soon as a foot is lifted.
    touch = (isKey ? fade : 0.0) / (1.0 + 1.5 * vec2(left.y, right.y) * vec2(left.y, right.y));

    // The box around all four, turned along the shade.
    vec2 middle = 0.5 * (feet.xy + feet.zw);

    // To an eye near the ground the rim would be a hairline, and everybody would hover: it grows until it can be seen.
    vec2 there = eye.xz - middle;
    float away = length(there);
    float longer = isKey ? clamp(0.36 * away / max(eye.y, 0.1), 1.0, 60.0) : 1.0;
    sight = vec3(there / max(away, 0.1), 1.0 / longer);
    // A foot that is only just lifted still has its rim right below the sole, as the eye sees it: a gap would be taken for hovering.
    vec2 lifted = 0.85 * min(vec2(left.y, right.y), 1.2) * (isPerson * away / max(eye.y, 1.0));
    under = vec4(left.xz - sight.xy * lifted.x, right.xz - sight.xy * lifted.y);
    vec2 along = isPool ? sight.xy : trunk.zw - middle;
    along = dot(along, along) > 0.01 ? normalize(along) : vec2(0.0, 1.0);
    vec2 across = vec2(along.y, -along.x);
    vec4 forth = vec4(dot(feet.xy - middle, along), dot(feet.zw - middle, along), dot(trunk.xy - middle, along), dot(trunk.zw - middle, along));
    vec4 aside = vec4(dot(feet.xy - middle, across), dot(feet.zw - middle, across), dot(trunk.xy - middle, across), dot(trunk.zw - middle, across));
    float margin = isPool ? 3.6 : isKey ? 1.3 + 5.1 * left.w : 0.9 + 2.4 * left.w;
    vec2 margins = margin * (1.0 + (longer - 1.0) * abs(vec2(dot(sight.xy, along), dot(sight.xy, across))));
    vec2 below = vec2(dot(under.xy - middle, along), dot(under.zw - middle, along));
    vec2 besides = vec2(dot(under.xy - middle, across), dot(under.zw - middle, across));
    float back = min(min(min(forth.x, forth.y), min(forth.z, forth.w)), min(below.x, below.y)) - margins.x;
    float front = max(max(max(forth.x, forth.y), max(forth.z, forth.w)), max(below.x, below.y)) + margins.x;
    float least = min(min(min(aside.x, aside.y), min(aside.z, aside.w)), min(besides.x, besides.y)) - margins.y;
    float most = max(max(max(aside.x, aside.y), max(aside.z, aside.w)), max(besides.x, besides.y)) + margins.y;
    at = middle + along * mix(back, front, vertexPlace.y) + across * mix(least, most, vertexPlace.x + 0.5);
    spot = at;
    if (isPool)
    {
        float less = 1.0 - sight.z;
        spot -= sight.xy * (dot(spot - middle, sight.xy) * less);
        feet.xy -= sight.xy * (dot(feet.xy - middle, sight.xy) * less);
        feet.zw -= sight.xy * (dot(feet.zw - middle, sight.xy) * less);
        trunk.xy -= sight.xy * (dot(trunk.xy - middle, sight.xy) * less);
        trunk.zw -= sight.xy * (dot(trunk.zw - middle, sight.xy) * less);
    }
    gl_Position = onScreen(vec3(at.x, covered(at), at.y));
    gl_Position.z -= 0.00002 * gl_Position.w;
}
#else
out vec4 picture;

// How far it is to a line that grows from one width to another.
float reach(vec2 from, vec2 to, float thin, float thick)
{
    vec2 way = to - from;
    float share = clamp(dot(spot - from, way) / max(dot(way, way), 0.001), 0.0, 1.0);
    return distance(spot, from + way * share) - mix(thin, thick, share);
}

// The square of how far it is to a shoe's middle, as the eye sees it.
float beside(vec2 foot, vec2 shoe)
{
    vec2 way = at - foot;
    way -= sight.xy * (dot(way, sight.xy) * (1.0 - sight.z));
    way -= shoe * (dot(way, shoe) * 0.45);
    return dot(way, way);
}

void main()
{
    float wide = look.x;
    float body = min(min(reach(feet.xy, trunk.xy, 0.55 * wide, 0.95 * wide), reach(feet.zw, trunk.xy, 0.55 * wide, 0.95 * wide)),
        reach(trunk.xy, trunk.zw, 1.6 * wide, 1.3 * wide));

    // Sharp and dark at the feet, soft and faint towards the head.
    float gone = clamp(distance(spot, 0.5 * (feet.xy + feet.zw)) / look.y, 0.0, 1.0);
    float soft = (0.3 + 0.9 * gone) * (0.4 + 0.6 * wide) * look.w;
    float dark = look.z * smoothstep(soft, -soft, body) * (1.0 - gone * gone);
    float size = 0.2 * min(look.w, 1.0) + 0.42 * wide;
    vec2 apart = vec2(beside(under.xy, shoes.xy), beside(under.zw, shoes.zw)) / (size * size);
    vec2 rims = touch * (0.70 * exp(-0.8 * apart * apart) + 0.14 * exp(-0.25 * apart));
    float rim = max(rims.x, rims.y);
    // The sky still looks into the shade of a body, but not under a sole.
    picture = vec4((1.0 - dark * vec3(1.0, 0.96, 0.84)) * (1.0 - rim), 1.0);
}
#endif
