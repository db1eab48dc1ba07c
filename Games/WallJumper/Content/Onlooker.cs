namespace Quandrel.WallJumping;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Sits there and throws his arms up whenever somebody leaps past him.</summary>
public sealed class Onlooker : Component
{
    /// <summary>From his height to a leap that he cheers.</summary>
    private const float Sees = 7;

    private const string Cheers = "Cheers";

    public static readonly StateTable Moves = new StateTable().Add("Sits", FigureClips.Sit).AddTriggered(Cheers, FigureClips.SitAndCheer, "Sits");

    private global::WallJumper? climber;
    private bool wasClinging = true;

    public required Animator Animator { get; init; }

    protected override void OnStarted() => climber = Scenes.Find<global::WallJumper>();

    protected override void OnUpdate()
    {
        if (climber == null) return;
        bool leaps = wasClinging && !climber.IsClinging;
        wasClinging = climber.IsClinging;
        if (leaps && MathF.Abs(climber.Transform.Position.Y - Transform.Position.Y) < Sees) Animator.Trigger(Cheers);
    }
}
