flat in vec4 vLine;
void main() { oColour = vLine; }
