in vec3 vWorld, vNormal, vLocal;
in vec4 vColour;
in vec2 vSurface;
flat in vec3 vExtra;         // opacity, flash, glow

uniform float uSeaLevel, uMirror, uMottle, uOpacity;
uniform vec3 uWater;

void main() {
#ifdef REFLECTS
    if (vWorld.y < uSeaLevel) discard;          // what stands under water would hide the reflection
#endif
    vec3 n = normalize(vNormal), toEye = normalize(uEye - vWorld);
    vec3 paint = vColour.rgb;
    float open = vColour.a, gloss = vSurface.x;

    // Broad soft clouding keeps large lawns from looking like plastic sheet.
    vec2 g = vWorld.xz;
    float cloudy = sin(g.x * 1.9 + 1.3 * sin(g.y * 1.1)) * sin(g.y * 1.6 + 1.2 * sin(g.x * 0.9))
                 + 0.6 * sin(g.x * 4.3 + g.y * 1.7) * sin(g.y * 4.9 - g.x * 1.3);
    float level = smoothstep(0.9, 1.0, n.y) * uMottle;
    paint *= 1.0 + level * cloudy;
    // Sunny and shady stretches, wide enough to be seen from the air.
    float broad = sin(g.x * 0.43 + 1.7 * sin(g.y * 0.31 + 0.6)) * sin(g.y * 0.37 + 1.4 * sin(g.x * 0.27));
    paint *= 1.0 + level * broad * vec3(3.0, 2.0, 0.6);

    // Sun: wrapped a little past the edge of light, so that round things turn softly.
    float facing = dot(n, uToSun);
    float wrap = clamp((facing + 0.25) / 1.25, 0.0, 1.0);
    float sun = wrap;
    if (facing > -0.2) sun *= mix(1.0, sunlight(vWorld, n), smoothstep(-0.2, 0.15, facing));

    // Sky above, warm ground below. Shade keeps the paint's own colour, even a little stronger, instead of turning grey.
    vec3 ambient = mix(uGroundLight, uSkyLight, n.y * 0.5 + 0.5);
    vec3 pure = paint / (max(paint.r, max(paint.g, paint.b)) + 0.001);
    vec3 shade = paint * mix(vec3(1.0), pure, 0.30);
    ambient *= mix(pure * 0.45 + 0.05, vec3(1.0), open);
    vec3 colour = paint * uSun * sun * mix(0.5, 1.0, open) + shade * ambient;

    // Soft rim from the sky, and a toy's polish.
    float edge = 1.0 - max(dot(n, toEye), 0.0);
    edge *= edge * edge;
    colour += uSkyLight * edge * (0.12 + 0.35 * gloss) * (n.y * 0.4 + 0.6) * open * mix(vec3(1.0), paint, 0.5);
    // A cold light from behind, across from the sun, parts what stands from what it stands before.
    vec3 across = normalize(vec3(-uToSun.x, 0.55, -uToSun.z));
    colour += uSkyLight * vec3(0.75, 0.95, 1.25) * edge * max(dot(n, across), 0.0) * 0.42 * open;
    vec3 h = normalize(toEye + uToSun);
    float shine = pow(max(dot(n, h), 0.0), mix(12.0, 140.0, gloss));
    colour += uSun * shine * gloss * (0.25 + 0.65 * gloss) * min(sun * 1.5, 1.0);

    float deep = uSeaLevel - vWorld.y;
    float glow = max(vSurface.y, vExtra.z);
    colour = mix(colour, paint * 1.15, glow);
    colour = mix(colour, uWater * (0.5 + 0.5 * sun), clamp(deep * 1.6, 0.0, 0.85));             // sinks into the water
    colour = mix(colour, uWater, uMirror * clamp(0.12 - 0.07 * deep, 0.0, 0.6));                // a reflection pales with height
    colour = mix(colour, vec3(1.0), vExtra.y);                                                   // was hit, was bought
    oColour = vec4(screen(air(film(colour), vWorld, 1.0 - 0.7 * glow)), vExtra.x * uOpacity);
}
