// Draws one soft plastic shape: a path of straight pieces, rounded, lit from the upper left.
in vec2 at;
in float height;
flat in vec4 body, clip, l, cA, cB, cC, cD;

uniform float share;                     // pixels of the texture to one of the sheet
uniform sampler2D points;                // all paths of all icons, one point per texel

out vec4 result;

vec2 point(int i) { return texelFetch(points, ivec2(i & 1023, i >> 10), 0).xy; }

// Signed distance to a path; 'away' receives the direction that leads out of the shape.
float trace(vec4 path, bool closed, out vec2 away)
{
    int first = int(path.x + 0.5), count = int(path.y + 0.5);
    float best = 1e12;
    bool inside = false;
    vec2 near = vec2(0.0), a = point(closed ? first + count - 1 : first);
    for (int i = closed ? 0 : min(1, count - 1); i < count; i++)
    {
        vec2 b = point(first + i), ab = b - a, q = at - a;
        vec2 v = q - ab * clamp(dot(q, ab) / max(dot(ab, ab), 1e-6), 0.0, 1.0);
        float d = dot(v, v);
        if (d < best) { best = d; near = v; }
        if ((a.y > at.y) != (b.y > at.y) && at.x < a.x + ab.x * (at.y - a.y) / ab.y) inside = !inside;
        a = b;
    }
    float d = sqrt(best), side = closed && inside ? -1.0 : 1.0;
    away = near / max(d, 1e-4) * side;
    return d * side - path.w;
}

void main()
{
    vec2 away, other;
    float d = trace(body, body.z > 0.5, away), cut = -1e6;
    if (clip.z > 0.5) cut = trace(clip, clip.y > 2.5, other);
    if (clip.z > 1.5) { cut = -cut; if (cut > d) { d = cut; away = -other; } }
    float alpha = clamp(0.5 - d * share, 0.0, 1.0);
    if (l.w > 0.0) { float t = clamp(0.5 - d / (2.0 * l.w), 0.0, 1.0); alpha = t * t * (3.0 - 2.0 * t); }
    alpha *= clamp(0.5 - cut * share, 0.0, 1.0);

    vec4 color = mix(cA, cB, height);
    if (l.y > 0.0)
    {
        float rim = clamp(1.0 + (d + l.x) / l.y, 0.0, 1.0);
        float lit = dot(away, vec2(-0.45, -0.89)) * rim * rim;
        color.rgb = lit > 0.0 ? mix(color.rgb, vec3(1.0), lit * l.z) : mix(color.rgb, cD.rgb, -lit * cD.a);
    }
    if (l.x > 0.0) color.rgb = mix(color.rgb, cC.rgb, clamp(0.5 + (d + l.x) * share, 0.0, 1.0));
    alpha *= color.a;
    result = vec4(color.rgb * alpha, alpha);
}
