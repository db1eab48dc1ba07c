namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>In the fight both turn their faces a little to whoever looks on.</summary>
internal sealed class Glancing : Component
{
    private const float PerSecond = 6;

    private float turn;

    public required Animator Moves { get; init; }
    public required Transform Neck { get; init; }

    /// <summary>Degrees.</summary>
    public required float Turn { get; init; }

    protected override void OnLateUpdate()
    {
        turn += ((Moves.IsOn("Combat Stance") && Moves.Enabled ? Turn : 0) - turn) * Clock.Share(PerSecond);
        if (Moves.Enabled) Neck.LocalAngles = new(0, turn, 0);
    }
}
