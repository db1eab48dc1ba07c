// One instance (ShapeInstance) = one shape, letter or picture. The same four-corner quad serves them all.
// "Canvas pixels" are pixels of the game view, y down: view = (2 / width, -2 / height, -1, 1), pixel = 1.
layout(location = 0) in vec2 corner;     // -1..1
layout(location = 1) in vec4 place;      // centre on the canvas, half size of the quad (margins included)
layout(location = 2) in vec4 axes;       // canvas direction of one local pixel to the right, and of one down
layout(location = 3) in vec4 shape;      // meaning depends on the kind; w = kind + 16 * mask
layout(location = 4) in vec4 extra;
layout(location = 5) in vec4 colorA;
layout(location = 6) in vec4 colorB;
layout(location = 7) in vec4 colorC;
layout(location = 8) in vec4 colorD;

uniform vec4 view;                       // canvas -> clip space: scale xy, offset xy
uniform vec4 masks[128];

#ifndef IS_MASKED
#define IS_MASKED true
#endif

out vec2 local;
out vec2 canvas;
out vec2 texel;
flat out vec2 halfSize;
flat out vec4 s;
flat out vec4 e;
flat out vec4 cA, cB, cC, cD;
flat out float scale;

void main()
{
    local = corner * place.zw;
    canvas = place.xy + axes.xy * local.x + axes.zw * local.y;
    int mask = IS_MASKED ? int(shape.w + 0.5) >> 4 : 0;
    if (mask > 0 && axes.y == 0.0 && axes.z == 0.0)          // do not even visit what the mask hides
    {
        vec4 inner = masks[mask * 4], outer = masks[mask * 4 + 1];
        vec2 low = max(inner.xy - inner.zw, outer.xy - outer.zw) - 1.0, high = min(inner.xy + inner.zw, outer.xy + outer.zw) + 1.0;
        canvas = clamp(canvas, low, max(low, high));
        local = (canvas - place.xy) / vec2(axes.x, axes.w);
    }
    texel = mix(extra.xy, extra.zw, local / (2.0 * place.zw) + 0.5);
    halfSize = place.zw;
    s = shape; e = extra;
    cA = colorA; cB = colorB; cC = colorC; cD = colorD;
    scale = sqrt(abs(axes.x * axes.w - axes.y * axes.z));
    float depth = mask > 0 ? dot(vec3(canvas, 1.0), masks[mask * 4 + 3].xyz) : 0.0;        // panels in the world have one
    gl_Position = vec4(canvas * view.xy + view.zw, max(depth, -1.0), 1.0);
}
