namespace Quandrel.Runtime;

/// <summary>Measuring the distance of every pair of letters from their shapes.</summary>
public sealed partial class Typeface
{
    /// <summary>
    /// Optical spacing: two letters are moved together until the white between them, seen slab by slab and
    /// weighted towards the narrow places, equals that between two plain stems.
    /// </summary>
    private void Space(Job[] jobs, (float[] L, float[] R)[] ink)
    {
        const float target = 0.106f, low = -0.13f, high = 0.05f;
        int n = jobs.Length;
        var l = new float[n][];
        var r = new float[n][];
        for (int i = 0; i < n; i++) { l[i] = Soften(ink[i].L, 1); r[i] = Soften(ink[i].R, -1); }
        var stem = new float[Slabs];                       // a tall stem, the neighbour every side bearing is measured against
        for (int s = 0; s < Slabs; s++) stem[s] = SlabFrom + s * SlabHeight is > 0f and < 0.5f ? 0 : Far;

        var lsb = new float[n];
        var rsb = new float[n];
        for (int i = 2; i < n; i++)
        {
            float inkWidth = 0;
            foreach (float x in ink[i].R) inkWidth = MathF.Max(inkWidth, x);
            float least = Tight(jobs[i].Code) ? -0.02f : 0.042f;
            lsb[i] = Math.Clamp(Gap(stem, l[i], target) - target / 2, least, 0.08f);
            rsb[i] = Math.Clamp(Gap(r[i], stem, target) - inkWidth - target / 2, least, 0.08f);
            Glyphs[i].Left += lsb[i];
            Glyphs[i].Advance = lsb[i] + inkWidth + rsb[i];
            for (int s = 0; s < Slabs; s++) { l[i][s] += lsb[i]; r[i][s] += lsb[i]; }
        }

        Glyphs[1].Advance = GlyphData.WordSpace;
        for (int a = 2; a < n; a++)
            for (int b = 2; b < n; b++)
            {
                if (!Tight(jobs[a].Code) || !Tight(jobs[b].Code)) continue;
                float k = Gap(r[a], l[b], target) - Glyphs[a].Advance;
                kern[a * n + b] = Math.Clamp(k, low, high);
            }

        var hand = GlyphData.Kerning.Split(' ');
        for (int i = 0; i < hand.Length; i += 2) kern[index[hand[i][0]] * n + index[hand[i][1]]] += int.Parse(hand[i + 1]) / 1000f;

        static bool Tight(char c) =>
            char.IsLetterOrDigit(c) || c is '.' or ',' or '-' or '\'' or '’' or '“' or '”' or '"' or '/' or '!' or '?' or ':';
    }

    /// <summary>Lets every slab feel its neighbours, so that parts passing above each other keep a diagonal distance.</summary>
    private static float[] Soften(float[] side, int sign)
    {
        var soft = new float[Slabs];
        for (int s = 0; s < Slabs; s++)
        {
            float best = Far;
            for (int o = -4; o <= 4; o++)
                if ((uint)(s + o) < Slabs && MathF.Abs(side[s + o]) < Far) best = MathF.Min(best, sign * side[s + o] + o * o * 0.012f);
            soft[s] = sign * best;
        }

        return soft;
    }

    /// <summary>The offset of the right shape's origin at which the white between both sides equals the target.</summary>
    private static float Gap(float[] right, float[] left, float target)
    {
        float start = -Far;
        for (int s = 0; s < Slabs; s++)
            if (Known(right[s]) && Known(left[s])) start = MathF.Max(start, right[s] - left[s]);
        if (start == -Far) return 0;
        float lo = start + 0.056f, hi = start + 0.25f;             // letters never come closer than this
        for (int step = 0; step < 9; step++)
        {
            float mid = (lo + hi) / 2, sum = 0;
            int count = 0;
            for (int s = 0; s < Slabs; s++)
            {
                if (!Known(right[s]) || !Known(left[s])) continue;
                float w = left[s] + mid - right[s] + 0.05f;
                sum += 1 / (w * w);
                count++;
            }

            float white = MathF.Sqrt(Math.Max(count, 4) / sum) - 0.05f;
            if (white > target) hi = mid; else lo = mid;
        }

        return (lo + hi) / 2;
        static bool Known(float v) => MathF.Abs(v) < 4;
    }
}
