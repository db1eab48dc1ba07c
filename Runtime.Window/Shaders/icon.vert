// Same instance record as ui.vert; one instance = one layer of one icon, everything in atlas pixels.
layout(location = 0) in vec2 corner;
layout(location = 1) in vec4 place;      // centre and half size of the layer
layout(location = 2) in vec4 clipPath;   // first point, number of points, mode (0 none, 1 inside, 2 outside), rounding
layout(location = 3) in vec4 bodyPath;   // first point, number of points, closed, rounding
layout(location = 4) in vec4 look;       // edge width, bevel width, light, softness
layout(location = 5) in vec4 colorA;     // top
layout(location = 6) in vec4 colorB;     // bottom
layout(location = 7) in vec4 colorC;     // edge
layout(location = 8) in vec4 colorD;     // shade on the lower bevel

uniform vec4 view;

out vec2 at;
out float height;
flat out vec4 body, clip, l, cA, cB, cC, cD;

void main()
{
    at = place.xy + corner * place.zw;
    height = corner.y * 0.5 + 0.5;
    body = bodyPath; clip = clipPath; l = look;
    cA = colorA; cB = colorB; cC = colorC; cD = colorD;
    gl_Position = vec4(at * view.xy + view.zw, 0.0, 1.0);
}
