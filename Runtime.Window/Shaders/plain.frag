in vec3 vShade, vSun, vInMap;
in vec4 vAt;
flat in vec2 vExtra;
uniform float uMirror, uOpacity;
uniform vec3 uWater;

void main() {
    float deep = vAt.y;
#ifdef REFLECTS
    if (deep > 0.0) discard;                    // what stands under water would hide the reflection
#endif
    vec2 edge = abs(vInMap.xy - 0.5);
    float sun = max(edge.x, edge.y) > 0.495 ? 1.0 : mix(1.0, lit(vInMap), vAt.z);
    vec3 colour = vShade + vSun * sun;
    colour = mix(colour, uWater * (0.5 + 0.5 * sun), clamp(deep * 1.6, 0.0, 0.85));             // sinks into the water
    colour = mix(colour, uWater, uMirror * clamp(0.12 - 0.07 * deep, 0.0, 0.6));                // a reflection pales with height
    colour = film(mix(colour, vec3(1.0), vExtra.y));
    colour = mix(colour, uMist.rgb, clamp(vAt.x, 0.0, 1.0) * uMist.a * vAt.w);
    float far = clamp((1.0 / gl_FragCoord.w - uFog.x) / (uFog.y - uFog.x), 0.0, 1.0);
    oColour = vec4(screen(mix(colour, behind, far * uFog.z * vAt.w)), vExtra.x * uOpacity);
}
