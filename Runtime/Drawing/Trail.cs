namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>A band of light behind something that moves, narrower and paler towards its end.</summary>
public sealed class Trail : Visible
{
    private const int Most = 64;

    private readonly (Vector3 Position, float Time)[] passed = new (Vector3, float)[Most];
    private int newest, count;
    private float now;
    private bool finishing;

    /// <summary>Seconds that a place is remembered.</summary>
    public float Time { get; set; } = .35f;

    public float Width { get; set; } = .3f;
    public Rgba Colour { get; set; } = new(255, 255, 255, 170);

    /// <summary>What the colour turns into towards the end; none: the same, paling.</summary>
    public Rgba? EndColour { get; set; }

    /// <summary>It begins so far behind its object, so that it never starts inside it.</summary>
    public float Gap { get; set; }

    public bool IsEmitting { get; set; } = true;

    /// <summary>Forgets the way so far, as after a jump to another place.</summary>
    public void Clear() => count = 0;

    /// <summary>Leaves its parent and destroys its object when it has faded.</summary>
    public void Finish()
    {
        if (Object.Parent != null) Object.SetParent(null);
        (IsEmitting, finishing) = (false, true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Clear();
    }

    protected override void OnLateUpdate()
    {
        now += Clock.Delta;
        while (count > 0 && now - At(count - 1).Time > Time) count--;
        if (finishing && count == 0) Object.Destroy();
        var position = Transform.Position;
        if (!IsEmitting || count > 0 && Vector3.DistanceSquared(At(0).Position, position) < 1e-5f) return;
        bool follows = count > 1 && now - At(1).Time < Time / (Most - 2);      // too soon for another corner: move the last one
        if (!follows)
        {
            newest = (newest + 1) % Most;
            count = Math.Min(count + 1, Most);
        }

        passed[newest] = (position, now);
    }

    protected internal override void Draw(DrawList list)
    {
        if (count < 2) return;
        var ribbons = list.Ribbons;
        ribbons.Cut();
        float way = 0;
        for (int i = 0; i < count; i++)
        {
            var (position, time) = At(i);
            if (i > 0) way += Vector3.Distance(position, At(i - 1).Position);
            if (way < Gap) continue;
            float t = Math.Clamp((now - time) / Time, 0, 1);
            var colour = EndColour is { } end ? Rgba.Lerp(Colour, end, t) : Colour;
            var along = At(Math.Max(0, i - 1)).Position - At(Math.Min(count - 1, i + 1)).Position;
            ribbons.Edge(position, along, list.Camera.Position - position, Width * (1 - t * .8f), colour.Fade(1 - t));
        }
    }

    /// <summary>0 is where it is, higher ones are where it was.</summary>
    private ref readonly (Vector3 Position, float Time) At(int back) => ref passed[(newest - back + Most) % Most];
}
