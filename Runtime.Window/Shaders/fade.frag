// Puts a group that was drawn by itself over the picture.
uniform sampler2D fade;
uniform vec2 corner;
uniform float opacity;
out vec4 result;
void main() { result = texelFetch(fade, ivec2(gl_FragCoord.xy - corner), 0) * opacity; }
