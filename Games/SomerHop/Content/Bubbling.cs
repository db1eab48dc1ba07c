/*
 * Runs each bubble on its own clock: it grows for 1.6 seconds, vanishes for .7, then starts over
 * with a new size and place.
 */
namespace Quandrel.SomerHop.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A bubble that swells, bursts, and comes again somewhere else near who is watched.</summary>
internal sealed class Bubbling : Component
{
    private const float Swelling = 1.6f, Pause = .7f;

    private float since, size;

    public required Random Random { get; init; }
    public required Transform Around { get; init; }

    /// <summary>
    /// A negative start, down to -2.3, delays the first bubble so that several do not rise
    /// together.
    /// </summary>
    protected override void OnCreated() => since = -Random.NextSingle() * (Swelling + Pause);

    protected override void OnUpdate()
    {
        since += Clock.Delta;
        if (since > Swelling + Pause) since = 0;
        if (size == 0 && since >= 0)
        {
            size = .5f + Random.NextSingle() * .8f;
            // Either -1.1 to -3.1 or 1 to 5, which leaves the strip between them free.
            float aside = Random.Next(2) == 0 ? -1.1f - Random.NextSingle() * 2 : 1 + Random.NextSingle() * 4;
            Transform.Position = new Vector3(Around.Position.X - 2.5f + Random.NextSingle() * 8, 0, aside);
        }

        float share = since / Swelling;
        Transform.LocalScale = new(share is > 0 and < 1 ? size * MathF.Sqrt(share) : 0);
        if (share >= 1) size = 0;
    }
}
