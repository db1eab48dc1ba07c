in vec3 vWorld;
in vec4 vColour;
void main() { oColour = vec4(screen(air(vColour.rgb, vWorld, 1.0)), vColour.a); }
