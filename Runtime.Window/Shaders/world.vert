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
uniform float uMirror, uSeaLevel;

out vec3 vWorld, vNormal, vLocal;
out vec4 vColour;
out vec2 vSurface;
flat out vec3 vExtra;

void main() {
    vec4 p = vec4(aPosition, 1.0);
    vWorld = vec3(dot(iRow0, p), dot(iRow1, p), dot(iRow2, p));
    vNormal = turned(aNormal, iRow0, iRow1, iRow2);
    vLocal = aPosition;
    vec3 paint = aColour.rgb * mix(vec3(1.0), iFirst.rgb, aSurface.z) * mix(vec3(1.0), iSecond.rgb, aSurface.w);
    paint = mix(paint, iCover.rgb, iCover.a);
    vColour = vec4(pow(paint, vec3(2.2)), aColour.a);           // from here on light is linear
    vSurface = aSurface.xy;
    vExtra = iExtra.rgb;
    vec3 drawn = vWorld;
    if (uMirror > 0.5) drawn.y = 2.0 * uSeaLevel - drawn.y;     // the picture in calm water, lit like the real thing
    gl_Position = uViewProjection * vec4(curved(drawn), 1.0);
}
