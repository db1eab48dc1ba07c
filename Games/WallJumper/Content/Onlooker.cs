namespace Quandrel.WallJumping;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Stands there, and cheers for a while whenever somebody leaps past him.</summary>
public sealed class Onlooker : Component
{
    /// <summary>From his height to a leap that he cheers, and for how long.</summary>
    private const float Sees = 7, Seconds = 1.3f;

    private const string Cheers = "Cheers";

    public static readonly StateTable Moves = new StateTable().Add("Watches", FigureClips.Idle).AddWhile(Cheers, FigureClips.Cheer);

    private global::WallJumper? climber;
    private float left;

    public required Animator Animator { get; init; }

    protected override void OnStarted() => climber = Scenes.Find<global::WallJumper>();

    protected override void OnUpdate()
    {
        if (climber == null) return;
        bool leaps = !climber.IsClinging && MathF.Abs(climber.Transform.Position.Y - Transform.Position.Y) < Sees;
        left = leaps ? Seconds : left - Clock.Delta;
        Animator.Set(Cheers, left > 0);
    }
}
