#include "frame.glsl"

// The sea: swells that roll in and break, foam that runs up the sand, and the sky in the water.

VARYING vec3 spot;
VARYING vec2 surf;     // metres offshore, and how far a swell has come in radians
VARYING vec3 light;

const float tau = 6.2831853;

#ifdef VERTEX
layout(location = 0) in vec3 vertexPlace;
layout(location = 2) in vec2 vertexTexture; // metres offshore, nothing

void main()
{
    spot = vertexPlace;
    float offshore = vertexTexture.x;
    float phase = offshore * 0.45 + right.w * 0.95 + 1.4 * sin(spot.x * 0.0047) + 0.6 * sin(spot.x * 0.0123 + 1.0);
    float swell = pow(0.5 + 0.5 * sin(phase), 3.0) * (0.75 + 0.25 * sin(spot.x * 0.031 + offshore * 0.2));
    spot.y += 7.5 * swell * smoothstep(1.0, 13.0, offshore) * smoothstep(55.0, 22.0, offshore);
    surf = vec2(offshore, phase);
    float pool = mix(1.0, clamp(1.6 * towerLight(spot, vec3(0.0, 1.0, 0.0)), 0.0, 1.0), 0.9 * groundColor.w);
    light = keyColor.rgb * (key.y * pool) + skyColor.rgb + rimColor.rgb * 0.25;
    gl_Position = onScreen(spot);
    gl_Position.z = min(gl_Position.z, gl_Position.w * 0.99999);   // it reaches farther than the lens
}
#else
uniform sampler2D panorama;
uniform sampler2D detail;
out vec4 picture;

// As SkyPanorama lays the sky out.
vec3 skyAt(float yaw, float degrees)
{
    float row = (sqrt(0.1225 + 2.6 * (degrees + 4.0) / 94.0) - 0.35) / 1.3;
    return textureLod(panorama, vec2(yaw / tau, 1.0 - row), 0.0).rgb;
}

void main()
{
    float time = right.w, offshore = surf.x;
    vec3 way = normalize(spot - eye.xyz);

    // Ripples keep their size as seen from the field, or the far water would be a plain mirror.
    vec2 seen = vec2(atan(spot.x, spot.z + 600.0) * 5.0, 5200.0 / length(spot.xz + vec2(0.0, 100.0)));
    float ripple = texture(detail, seen + vec2(0.006, -0.021) * time, -1.5).g
        + texture(detail, seen * vec2(1.9, 1.4) + vec2(-0.011, 0.013) * time, -1.5).g - 1.0;
    float lace = texture(detail, spot.xz * vec2(0.0035, 0.006) + vec2(0.0, 0.012 * time), -1.0).g;

    float face = cos(surf.y) * smoothstep(55.0, 22.0, offshore);
    float tilt = clamp(-way.y * 57.0 + 7.0 + 26.0 * ripple + 7.0 * face, 0.6, 60.0);
    vec3 mirrored = skyAt(atan(way.x, way.z) + 0.12 * ripple, tilt);
    vec3 paint = mix(vec3(0.030, 0.270, 0.250), vec3(0.004, 0.105, 0.170), smoothstep(0.0, 42.0, offshore));
    float mirror = 0.22 + 0.46 * pow(1.0 + way.y, 9.0) - 0.16 * face;
    vec3 color = mix(developed(paint * light), mirrored, mirror);

    // The path of a low sun.
    float under = pow(max(dot(normalize(way.xz), normalize(rim.xz)), 0.0), 420.0) * step(rim.y, 0.3);
    color += sqrt(rimColor.rgb * vec3(0.5, 0.7, 1.0)) * (under * smoothstep(0.16, -0.12, ripple) * 0.55 * min(rimColor.r, 1.0));

    // Each swell breaks as it comes into the shallows, and pushes a sheet of water up the sand.
    float edge = offshore + 1.6 + 1.6 * sin(surf.y - offshore * 0.45 + 0.9) + 1.2 * (lace - 0.5);
    float breaking = smoothstep(0.35, 0.95, sin(surf.y + 0.45)) * smoothstep(30.0, 12.0, offshore);
    float foam = max(breaking, max(smoothstep(2.2, 0.2, edge), 0.42 * smoothstep(14.0, 2.0, offshore)));
    foam = smoothstep(0.30, 0.75, foam + 1.1 * (lace - 0.5) * min(foam * 3.0, 1.0));
    color = mix(color, developed(light * 0.72), foam * 0.92);

    float water = smoothstep(0.0, 0.25, edge);
    float wet = 0.5 * smoothstep(-5.5, -3.0, offshore);
    picture = vec4(mix(mirrored * 0.62, color, water), mix(wet, max(0.6 + 0.4 * smoothstep(0.0, 7.0, edge), foam), water));
}
#endif
