namespace Quandrel.Jumping;

using Quandrel.Runtime;

/// <summary>
/// Lies on the water where a jump would end if he let go now: wide enough to be seen round a hippo, and never on its face.
/// </summary>
public sealed class LandingMark : Component
{
    private const float Size = 2.1f, Height = RiverScene.WaterHeight + .03f;

    public required global::Jumper Jumper { get; init; }

    protected override void OnLateUpdate()
    {
        Transform.LocalScale = new(Jumper.IsCharging ? Size : 0);
        if (!Jumper.IsCharging) return;
        var player = Jumper._player;
        Transform.Position = (player.Position + player.Forward * Jumper.Charge * Jumper._maxJumpDistance) with { Y = Height };
    }
}
