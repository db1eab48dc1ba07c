namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Who stands and has nothing to do waves to us now and then, or dances a few steps. Belongs on what the figure stands in.</summary>
public sealed class GreetsUs : Component
{
    /// <summary>Of the figure's animator.</summary>
    public const string Switch = "greeting", Dances = "dancing";

    private const float Idles = .9f, Lasts = 2.2f, Again = 4.4f;

    private Animator? moves;
    private float idleFor;

    protected override void OnUpdate()
    {
        if (moves == null || !moves.Object.IsActive) moves = Object.GetInChildren<Animator>();
        if (moves == null) return;
        idleFor = moves.StateOf() == "Idle" && !moves.IsOn("harvesting") ? idleFor + Clock.Delta : 0;
        bool acts = idleFor > Idles && (idleFor - Idles) % Again < Lasts, dances = (int)((idleFor - Idles) / Again) % 2 == 1;
        moves.Set(Switch, acts && !dances);
        moves.Set(Dances, acts && dances);
    }

    /// <summary>Who has something else to do leaves off in the middle.</summary>
    protected override void OnDisabled()
    {
        if (moves == null) return;
        moves.Set(Switch, false);
        moves.Set(Dances, false);
    }
}
