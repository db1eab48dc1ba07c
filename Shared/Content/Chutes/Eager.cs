namespace Quandrel.Shared.Content;

using Quandrel.Runtime;

/// <summary>Who waits at the top of a chute can hardly wait: he dances until he jumps.</summary>
public sealed class Eager : Component
{
    /// <summary>How long a dance is, and the breath before the next.</summary>
    private const float Each = 1.7f, Breath = .1f;

    private Animator? moves;
    private GreetsUs? greets;

    /// <summary>Of the figure; it may come later.</summary>
    public required Func<Animator?> Moves { get; init; }

    /// <summary>Seconds by which he is ahead of the others: nobody dances in step.</summary>
    public float Ahead { get; init; }

    protected override void OnUpdate()
    {
        if (moves == null) Begin();
        if (moves == null) return;
        bool waits = moves.StateOf() is not ("Jump" or "Slide");
        moves.Set(GreetsUs.Dances, waits && (Clock.Time + Ahead) % Each > Breath);
        if (!waits) Enabled = false;
    }

    protected override void OnDisabled()
    {
        if (greets != null) greets.Enabled = true;
    }

    private void Begin()
    {
        moves = Moves();
        greets = moves == null ? null : moves.Object.GetInParents<GreetsUs>();
        if (greets != null) greets.Enabled = false;     // it would have him stand still in between
    }
}
