// Everything on the screen in one program: panels, letters, pictures, rings, stars, rays.
// All distances are in canvas pixels; colours leave premultiplied.
in vec2 local;
in vec2 canvas;
in vec2 texel;
flat in vec2 halfSize;
flat in vec4 s;                          // "shape" and
flat in vec4 e;                          // "extra" of the instance: their meaning stands at each kind
flat in vec4 cA, cB, cC, cD;
flat in float scale;

uniform sampler2D letters;               // signed distances in text sizes
uniform sampler2D pictures;              // premultiplied icons with mip levels
uniform float firstLevel;                // how much smaller than the sheet of icons its texture is
uniform float pixel;                     // screen pixels per canvas pixel
uniform vec4 masks[128];                 // per mask: rounded box, outer limit, (radius, fade), depth

out vec4 result;

// Without a graphics card each kind has a shader of its own, which knows this beforehand: there, all sides of a branch are reckoned.
#ifndef KIND
#define KIND (int(s.w + 0.5) & 15)
#define IS_MASKED (int(s.w + 0.5) > 15)
#define IS_SOFT (s.z > 0.0)
#define IS_FRAMED (e.x + e.y + s.y > 0.0)
#endif

float box(vec2 p, vec2 h, float r)
{
    r = min(r, min(h.x, h.y));
    vec2 q = abs(p) - h + r;
    return length(max(q, 0.0)) + min(max(q.x, q.y), 0.0) - r;
}

// Share of a screen pixel covered by a shape whose edge is d canvas pixels away.
float cover(float d) { return clamp(0.5 - d * pixel * scale, 0.0, 1.0); }

vec4 over(vec4 under, vec4 top, float amount) { return mix(under, vec4(top.rgb, max(under.a, top.a)), amount * top.a); }

void main()
{
    int kind = KIND;
    vec4 color = vec4(0.0);
    float alpha = 0.0;

    if (kind == 0)                       // panel: radius, border, softness | lip, light line, -, glow
    {
        vec2 h = halfSize - s.z - 1.0;
        float d = box(local, h, s.x);
        if (IS_SOFT) { float t = clamp(0.5 - d / (2.0 * s.z), 0.0, 1.0); alpha = t * t * (3.0 - 2.0 * t); }
        else alpha = cover(d);
        if (IS_FRAMED)
        {
            vec2 lift = vec2(0.0, e.x * 0.5), ih = h - lift - s.y, p = local + lift;     // the face ends above the lip
            float inner = s.x - s.y;
            color = mix(cA, cB, clamp(p.y / (2.0 * (h.y - lift.y)) + 0.5, 0.0, 1.0));
            if (e.y > 0.0) color = over(color, cD, 1.0 - cover(box(p - vec2(0.0, e.y), ih, inner)));
            color = mix(cC, color, cover(box(p, ih, inner)));
        }
        else color = mix(cA, cB, clamp(local.y / (2.0 * h.y) + 0.5, 0.0, 1.0));
    }
    else if (kind == 1)                  // letter: canvas pixels per text size, extra weight, softness
    {
        float d = texture(letters, texel).r * s.x - s.y;
        if (IS_SOFT) { float t = clamp(0.5 - d / (2.0 * s.z), 0.0, 1.0); alpha = t * t * (3.0 - 2.0 * t); }
        else alpha = cover(d);
        color = mix(cA, cB, local.y / (2.0 * halfSize.y) + 0.5);
    }
    else if (kind == 2)                  // picture: mode (0 own colours, 1 silhouette, 2 sign: black and white become two tints), greyness, blur level
    {
        vec4 t = IS_SOFT ? textureLod(pictures, texel, s.z - firstLevel) : texture(pictures, texel);
        vec3 own = mix(t.rgb, vec3(dot(t.rgb, vec3(0.3, 0.55, 0.15))), s.y) * cA.rgb;
        if (s.x > 0.5) own = s.x > 1.5 ? mix(cB.rgb * t.a, cA.rgb * t.a, t.g / max(t.a, 0.001)) : cA.rgb * t.a;
        vec4 c = vec4(own, t.a) * cA.a;
        color = vec4(c.rgb / max(c.a, 0.0001), 1.0);
        alpha = c.a;
    }
    else if (kind == 3)                  // ring or pie: radius, half thickness | direction of the middle, half angle, flat ends
    {
        vec2 p = vec2(local.x * e.x + local.y * e.y, abs(local.y * e.x - local.x * e.y));
        float a = atan(p.y, p.x);
        vec2 end = vec2(cos(e.z), sin(e.z)) * s.x;
        float d = (a <= e.z ? abs(length(p) - s.x) : length(p - end)) - s.y;
        if (e.w > 0.0) d = max(abs(length(p) - s.x) - s.y, e.z >= 3.14159 ? -1e3 : p.y * cos(e.z) - p.x * sin(e.z));
        alpha = cover(d);
        color = mix(cA, cB, local.y / (2.0 * halfSize.y) + 0.5);
    }
    else if (kind == 4)                  // star or polygon: outer radius, inner radius, rounding | points
    {
        float sector = 3.14159265 / e.x;
        float a = atan(local.x, -local.y);
        a = abs(mod(a + sector, 2.0 * sector) - sector);
        vec2 p = length(local) * vec2(sin(a), cos(a));
        vec2 tip = vec2(0.0, s.x - s.z), notch = (s.y - s.z) * vec2(sin(sector), cos(sector));
        vec2 edge = notch - tip, q = p - tip;
        vec2 near = q - edge * clamp(dot(q, edge) / dot(edge, edge), 0.0, 1.0);
        float d = length(near) * sign(q.y * edge.x - q.x * edge.y) - s.z;
        alpha = cover(d);
        color = mix(cA, cB, clamp(local.y / (2.0 * s.x) + 0.5, 0.0, 1.0));
        if (s.y > 0.0 && e.y > 0.0) color = mix(cC, color, cover(d + e.y));
    }
    else if (kind == 5)                  // rays: count, inner radius, outer radius | -, -, -, glow
    {
        float r = length(local), a = atan(local.y, local.x) * s.x / 6.2831853;
        float wave = abs(fract(a) - 0.5) * 2.0 - 0.5;        // -0.5..0.5 across one ray
        float width = 3.14159265 * r / s.x;                  // half a period in canvas pixels
        alpha = clamp(0.5 + wave * width * pixel * scale, 0.0, 1.0);
        float f = clamp((r - s.y) / (s.z - s.y), 0.0, 1.0);
        color = mix(cA, cB, f);
    }
    else                                 // plain: full-screen colour, no edges
    {
        alpha = 1.0;
        color = mix(cA, cB, local.y / (2.0 * halfSize.y) + 0.5);
        if (kind == 7)                   // with holes: first mask, how many
            for (int i = int(s.x + 0.5), end = i + int(s.y + 0.5); i < end; i++)
                alpha *= clamp(0.5 + box(canvas - masks[i * 4].xy, masks[i * 4].zw, masks[i * 4 + 2].x) * pixel, 0.0, 1.0);
    }

    if (IS_MASKED)
    {
        int mask = int(s.w + 0.5) >> 4;
        vec4 inner = masks[mask * 4], outer = masks[mask * 4 + 1], more = masks[mask * 4 + 2];
        float d = box(canvas - inner.xy, inner.zw, more.x);
        alpha *= clamp(0.5 - d * pixel, 0.0, 1.0);
        vec2 o = abs(canvas - outer.xy) - outer.zw;
        alpha *= clamp(0.5 - o.x * pixel, 0.0, 1.0) * clamp(more.y > 0.0 ? -o.y / more.y : 0.5 - o.y * pixel, 0.0, 1.0);
    }
    alpha *= color.a;
    float glow = kind == 0 || kind == 5 ? e.w : 0.0;         // 1 = adds light instead of covering
    result = vec4(color.rgb * alpha, alpha * (1.0 - glow));
}
