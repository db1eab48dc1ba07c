// Blended. Flat patches (side 2) give contact shade; glowing volumes give trails, beams and halos, and those that glow less are smoke, darker below.
in vec3 vWorld, vNormal, vLocal;
in vec4 vColour;
in vec2 vSurface;       // x: the patch is a disc (1) or a soft square (0); y: a volume instead
flat in vec3 vExtra;
uniform float uOpacity;

void main() {
    vec2 q = abs(vLocal.xz);
    float spot = 1.0 - smoothstep(0.0, 1.0, mix(length(max(q - 0.45, 0.0)) / 0.55, length(q), vSurface.x));
    float volume = pow(abs(dot(normalize(vNormal), normalize(uEye - vWorld))), 1.6) * vColour.a;
    float isVolume = step(0.05, vSurface.y), height = normalize(vNormal).y * 0.5 + 0.5;
    vec3 colour = vColour.rgb * mix(1.0, mix(0.62, 1.08, height), isVolume * (1.0 - vSurface.y));
    oColour = vec4(screen(air(colour, vWorld, 1.0)), mix(spot, volume, isVolume) * vExtra.x * uOpacity);
}
