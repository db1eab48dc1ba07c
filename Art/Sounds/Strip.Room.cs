namespace Quandrel.Art;

using System.Numerics;
using System.Runtime.CompilerServices;

internal sealed partial class Strip
{
    private static readonly int[] Walls = [1117, 1327, 1523, 1733, 1951, 2179, 2411, 2663];     // distances in samples, without common factors

    private readonly DelayLine[] echoes = [.. Walls.Select(_ => new DelayLine(4096))], smears = [new(256), new(256), new(256), new(256)];

    /// <summary>One small sunny room keeps all clips in one world.</summary>
    /// <param name="amount">.1 for keys, .4 for fanfares.</param>
    /// <param name="size">.3 a toy box, 1 a hall.</param>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Room(double amount = .2, double size = .45)
    {
        double ring = .25 + .75 * size;
        int end = length + (int)(ring * .8 * Rate);
        Reach(end);

        // Eight echoes that feed each other; before them, two smears a side turn a click into a puff.
        Span<int> reach = stackalloc int[Walls.Length];
        Span<float> keep = stackalloc float[Walls.Length];
        for (int i = 0; i < Walls.Length; i++)
        {
            echoes[i].Clear();
            reach[i] = (int)(Walls[i] * (.35 + size * .9));
            keep[i] = (float)Math.Pow(10, -3 * reach[i] / (ring * Rate));
        }

        foreach (var smear in smears) smear.Clear();
        StereoFilter bass = new(220);                           // stays dry and in the middle
        Span<float> l = stackalloc float[Wide], r = stackalloc float[Wide];
        Span<Vector<float>> now = stackalloc Vector<float>[Walls.Length];
        float wet = (float)amount * 1.3f;
        for (int n = 0; n < end; n += Wide)
        {
            var sum = Vector<float>.Zero;
            for (int i = 0; i < Walls.Length; i++)
            {
                now[i] = echoes[i].ReadSoft(n - reach[i]) * keep[i];
                sum += now[i];
            }

            sum *= 2f / Walls.Length;
            for (int i = 0; i < Wide; i++)
            {
                var sample = bass.High(new(left[n + i], right[n + i]));
                (l[i], r[i]) = (sample.X * .35f, sample.Y * .35f);
            }

            var intoLeft = smears[0].Smear(n, 223, smears[1].Smear(n, 149, new(l)));
            var intoRight = smears[2].Smear(n, 211, smears[3].Smear(n, 167, new(r)));
            for (int i = 0; i < Walls.Length; i++) echoes[i].Write(n, now[i] - sum + ((i & 1) == 0 ? intoLeft : intoRight));
            Mix(n, now[0] - now[2] + now[4] - now[6], new(wet, 0));
            Mix(n, now[1] - now[3] + now[5] - now[7], new(0, wet));
        }
    }
}
