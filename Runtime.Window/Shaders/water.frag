in vec3 vWorld, vNormal, vLocal;
in vec4 vColour;
in vec2 vSurface;
flat in vec3 vExtra;
uniform sampler2D uShore;       // distance to the nearest land, in world units
uniform vec4 uShoreArea;        // x, z of the corner; width, depth
uniform float uReflect;
uniform vec3 uShallow, uMiddle, uDeep, uFoam;

float hash(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }

// Little curved wave marks that swell, drift and fade, one per cell of a loose grid.
float marks(vec2 p, float t) {
    vec2 cell = vec2(2.3, 1.15), g = p / cell;
    g.x += hash(vec2(floor(g.y), 3.0)) * 9.0 + t * 0.05;
    vec2 id = floor(g), f = (fract(g) - 0.5) * cell;
    float h = hash(id), life = sin(t * 0.9 + h * 40.0);
    f += (vec2(h, fract(h * 7.0)) - 0.5) * vec2(0.9, 0.4);
    f.y += 0.35 * f.x * f.x;
    float d = length(vec2(max(abs(f.x) - 0.34 * life, 0.0), f.y));
    return step(0.45, h) * step(0.05, life) * (1.0 - smoothstep(0.030, 0.050, d));
}

#ifndef PLAIN
// The net of light that waves throw: two soft webs that drift through each other.
float web(vec2 p, float t) {
    p += 0.55 * sin(p.yx * 1.1 + vec2(t, -t * 0.8)) + 0.28 * sin(p.yx * 2.3 - vec2(t * 0.7, t * 1.1));
    vec2 line = abs(sin(p));
    return pow(1.0 - min(line.x, line.y), 7.0);
}
#endif

void main() {
    vec2 p = vWorld.xz;
    vec2 uv = (p - uShoreArea.xy) / uShoreArea.zw;
    float shore = texture(uShore, uv).r;
    vec2 rim = smoothstep(vec2(0.5), vec2(0.42), abs(uv - 0.5));
    shore = mix(6.0, shore, rim.x * rim.y);

    vec3 c = mix(uShallow, uMiddle, smoothstep(0.1, 1.5, shore));
    c = mix(c, uDeep, smoothstep(1.2, 6.0, shore));
    vec2 q = p * 0.35 + 0.5 * sin(p.yx * 0.45 + uTime * 0.25);
    c *= 1.0 + 0.07 * sin(q.x + sin(q.y * 1.7)) * sin(q.y * 1.3 - uTime * 0.2);          // broad soft bands
    float near = 1.0 - smoothstep(20.0, 60.0, distance(vWorld, uEye));
#ifndef PLAIN
    float net = web(p * 0.85, uTime * 0.5) * (0.45 + 0.55 * sin(p.x * 0.31 + 1.3 * sin(p.y * 0.23)) * sin(p.y * 0.27 + uTime * 0.1));
    c += (uShallow * 0.5 + 0.1) * max(net, 0.0) * 0.42 * near * mix(1.0, 0.75, smoothstep(1.0, 6.0, shore));
#endif
    c = mix(c, uFoam, marks(p, uTime) * 0.55 * near * smoothstep(0.6, 1.2, shore));

    // Foam laps at the edge, with one faint ring around it.
    float lap = shore + 0.05 * sin(uTime * 1.6) + 0.05 * sin(p.x * 5.0 + uTime) * sin(p.y * 5.0 - uTime * 0.8);
    float foam = 1.0 - smoothstep(0.10, 0.14, lap);
    float ring = smoothstep(0.34, 0.38, lap) * (1.0 - smoothstep(0.42, 0.46, lap));
    float sun = sunlight(vWorld, vec3(0.0, 1.0, 0.0));
    c *= mix(vec3(0.62, 0.70, 0.82), vec3(1.0), sun);
    c = mix(c, uFoam * mix(0.75, 1.0, sun), max(foam, ring * 0.28));

    vec3 toEye = normalize(uEye - vWorld);
    float edge = pow(1.0 - max(toEye.y, 0.0), 4.0);
    c = mix(c, uSkyHorizon, edge * 0.35);
    // Clear over the shallows, or half clear everywhere where a reflection waits below.
    float body = uReflect > 0.5 ? 0.76 - 0.2 * edge : mix(0.72, 1.0, smoothstep(0.0, 1.2, shore));
    oColour = vec4(screen(air(film(c), vWorld, 1.0)), max(foam, body));
}
