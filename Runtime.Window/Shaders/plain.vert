// Solid things where the processor draws: light is reckoned at their corners, of which a picture has far fewer than pixels.
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec3 aNormal;
layout(location = 2) in vec4 aColour;
layout(location = 3) in vec4 aSurface;
layout(location = 4) in vec4 iRow0;
layout(location = 5) in vec4 iRow1;
layout(location = 6) in vec4 iRow2;
layout(location = 7) in vec4 iFirst;        // tints
layout(location = 8) in vec4 iSecond;
layout(location = 9) in vec4 iCover;        // a colour over all paint, as strong as it is opaque
layout(location = 10) in vec4 iExtra;       // opacity, flash, glow, -
uniform vec3 uEye, uToSun, uSun, uSkyLight, uGroundLight;
uniform vec2 uMistAt;
uniform float uMirror, uSeaLevel, uTexel;

out vec3 vShade, vSun;       // what reaches the eye without the sun, and what the sun adds
out vec3 vInMap;             // place in the shadow map
out vec4 vAt;                // depth in the mist and in the sea, how much a shadow darkens, how much air dims it
flat out vec2 vExtra;        // opacity, flash

void main() {
    vec4 p = vec4(aPosition, 1.0);
    vec3 world = vec3(dot(iRow0, p), dot(iRow1, p), dot(iRow2, p)), n = turned(aNormal, iRow0, iRow1, iRow2);
    vec3 paint = aColour.rgb * mix(vec3(1.0), iFirst.rgb, aSurface.z) * mix(vec3(1.0), iSecond.rgb, aSurface.w);
    paint = pow(mix(paint, iCover.rgb, iCover.a), vec3(2.2));
    float open = aColour.a, gloss = aSurface.x, glow = max(aSurface.y, iExtra.b);

    float facing = dot(n, uToSun), wrap = clamp((facing + 0.25) / 1.25, 0.0, 1.0);
    vec3 pure = paint / (max(paint.r, max(paint.g, paint.b)) + 0.001);
    vec3 ambient = mix(uGroundLight, uSkyLight, n.y * 0.5 + 0.5) * mix(pure * 0.45 + 0.05, vec3(1.0), open);
    float edge = 1.0 - max(dot(n, normalize(uEye - world)), 0.0);
    edge *= edge * edge;
    vec3 rim = uSkyLight * edge * (0.12 + 0.35 * gloss) * (n.y * 0.4 + 0.6) * open * mix(vec3(1.0), paint, 0.5);
    vShade = mix(paint * mix(vec3(1.0), pure, 0.30) * ambient + rim, paint * 1.15, glow);
    vSun = paint * uSun * wrap * mix(0.5, 1.0, open) * (1.0 - glow);

    vec3 lifted = world + n * uTexel * (4.2 - 3.0 * max(facing, 0.0)) + uToSun * uTexel;
    vInMap = (uLight * vec4(lifted, 1.0)).xyz * 0.5 + 0.5;
    vAt = vec4((uMistAt.x - world.y) / uMistAt.y, uSeaLevel - world.y, smoothstep(-0.2, 0.15, facing), 1.0 - 0.7 * glow);
    vExtra = iExtra.rg;
    if (uMirror > 0.5) world.y = 2.0 * uSeaLevel - world.y;
    gl_Position = uViewProjection * vec4(curved(world), 1.0);
}
