layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec3 aNormal;
layout(location = 4) in vec4 iRow0;
layout(location = 5) in vec4 iRow1;
layout(location = 6) in vec4 iRow2;
layout(location = 9) in vec4 iCover;        // the line's colour
layout(location = 10) in vec4 iExtra;       // a: its width, 1 = 0.255 units
flat out vec4 vLine;

void main() {
    vec4 p = vec4(aPosition, 1.0);
    vec3 world = vec3(dot(iRow0, p), dot(iRow1, p), dot(iRow2, p));
    world += turned(aNormal, iRow0, iRow1, iRow2) * iExtra.a * 0.255;
    vLine = iCover;
    gl_Position = uViewProjection * vec4(curved(world), 1.0);
}
