// Shared by every world fragment shader: light, shadow, air, tone. Where there is no graphics card, PLAIN leaves out what costs most:
// a branch at run time would not, as all of its sides are reckoned there.
uniform vec3 uEye, uToSun, uSun, uSkyLight, uGroundLight, uSkyTop, uSkyHorizon, uSkyBottom, uFog;
uniform vec4 uView;          // the picture in the window: left, bottom, width, height in pixels
uniform float uLens;         // how much the picture's corners darken
uniform vec4 uGlow;
uniform vec4 uMist;          // colour; opacity = how much it hides
uniform vec2 uMistAt;        // height of its surface, depth until it hides all
uniform float uTime, uHorizon;
uniform float uTexel;        // of the shadow map, in the world
uniform mat4 uLight;
out vec4 oColour;

#ifdef HARDWARE_PCF
uniform sampler2DShadow uShadow;
float lit(vec3 p) { return texture(uShadow, p); }
#else
uniform sampler2D uShadow;
float lit(vec3 p) {
    vec2 size = vec2(textureSize(uShadow, 0)), t = p.xy * size - 0.5, f = fract(t);
    ivec2 i = ivec2(floor(t));
    vec4 s = step(vec4(p.z), vec4(texelFetch(uShadow, i, 0).r, texelFetch(uShadow, i + ivec2(1, 0), 0).r,
        texelFetch(uShadow, i + ivec2(0, 1), 0).r, texelFetch(uShadow, i + ivec2(1, 1), 0).r));
    return mix(mix(s.x, s.y, f.x), mix(s.z, s.w, f.x), f.y);
}
#endif

// 3 x 3 reads two texels apart, each blending four texels: a smooth edge six texels wide.
float sunlight(vec3 world, vec3 normal) {
    float slope = 1.0 - max(dot(normal, uToSun), 0.0);
    vec3 p = (uLight * vec4(world + normal * uTexel * (1.2 + 3.0 * slope) + uToSun * uTexel, 1.0)).xyz * 0.5 + 0.5;
    vec2 edge = abs(p.xy - 0.5);
    if (max(edge.x, edge.y) > 0.495) return 1.0;
#ifdef PLAIN
    return lit(p);
#else
    vec2 t = 1.9 / vec2(textureSize(uShadow, 0));
    float s = 0.0;
    for (int y = -1; y <= 1; y++)
        for (int x = -1; x <= 1; x++)
            s += lit(vec3(p.xy + vec2(x, y) * t, p.z));
    return mix(s / 9.0, 1.0, smoothstep(0.44, 0.495, max(edge.x, edge.y)));
#endif
}

// Height in the picture: 0 = bottom, 1 = top. Far things fade into whatever stands behind them.
vec3 skyAt(float height) {
    return height < uHorizon ? mix(uSkyBottom, uSkyHorizon, smoothstep(uHorizon - 0.5, uHorizon, height))
                             : mix(uSkyHorizon, uSkyTop, smoothstep(uHorizon, 1.05, height));
}

vec3 sky() {
    vec2 p = (gl_FragCoord.xy - uView.xy) / uView.zw;
    vec2 d = (p - uGlow.xy) * vec2(uView.z / uView.w, 1.0);
    return skyAt(p.y) + uSun * uGlow.w * exp(-dot(d, d) / (uGlow.z * uGlow.z));      // a soft light behind the scene
}

#ifdef PLAIN
#define behind skyAt((gl_FragCoord.y - uView.y) / uView.w)
#else
#define behind sky()
#endif

vec3 air(vec3 colour, vec3 world, float share) {
    float far = clamp((distance(world, uEye) - uFog.x) / (uFog.y - uFog.x), 0.0, 1.0);
    if (uMist.a > 0.0) colour = mix(colour, uMist.rgb, clamp((uMistAt.x - world.y) / uMistAt.y, 0.0, 1.0) * uMist.a * share);
    return mix(colour, behind, far * uFog.z * share);
}

// Straight up to 0.75, then a soft shoulder: palette colours stay true, highlights never clip hard.
vec3 film(vec3 c) {
#ifdef PLAIN
    vec3 more = max(c - 0.75, 0.0);
    return min(c, 0.75) + 0.25 * more / (more + 0.25);
#else
    c = max(mix(vec3(dot(c, vec3(0.25, 0.65, 0.10))), c, 1.04), 0.0);
    vec3 over = max(c - 0.75, 0.0);
    return min(c, 0.75) + 0.25 * (1.0 - exp(-over / 0.25));
#endif
}

// To the screen's gamma, a little deeper than life: nothing looks washed out. A grain too fine to see keeps the sky free of bands.
vec3 screen(vec3 c) {
#ifdef PLAIN
    vec3 root = sqrt(max(c, 0.0));
    return root * (1.055 - 0.055 * root);
#else
    vec2 p = (gl_FragCoord.xy - uView.xy) / uView.zw - 0.5;
    c *= mix(vec3(1.0), vec3(0.52, 0.55, 0.86), uLens * smoothstep(0.16, 0.5, dot(p, p)));        // the eye stays in the middle
    c *= 1.0 + uLens * (p.y - p.x) * vec3(0.16, 0.06, -0.10);                                     // warm where the sun comes in, cold across
    float noise = fract(52.9829189 * fract(dot(gl_FragCoord.xy, vec2(0.06711056, 0.00583715))));
    return pow(max(c, 0.0), vec3(0.48)) + (noise - 0.5) / 255.0;
#endif
}
