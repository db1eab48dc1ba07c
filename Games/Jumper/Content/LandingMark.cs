namespace Quandrel.Jumping;

using Quandrel.Runtime;

/// <summary>Lies where a jump would end if he let go now, until he has a feeling for it.</summary>
public sealed class LandingMark : Component
{
    private const int Learnt = 5;
    private const float Size = .5f, Height = .04f;

    public required global::Jumper Jumper { get; init; }

    protected override void OnLateUpdate()
    {
        bool isShown = Jumper.IsCharging && Jumper.Score < Learnt;
        Transform.LocalScale = new(isShown ? Size : 0);
        if (!isShown) return;
        var player = Jumper._player;
        Transform.Position = (player.Position + player.Forward * Jumper.Charge * Jumper._maxJumpDistance) with { Y = Height };
    }
}
