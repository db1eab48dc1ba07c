layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec4 aColour;
out vec3 vWorld;
out vec4 vColour;

void main() {
    vWorld = aPosition;
    vColour = vec4(pow(aColour.rgb, vec3(2.2)), aColour.a);
    gl_Position = uViewProjection * vec4(curved(aPosition), 1.0);
}
