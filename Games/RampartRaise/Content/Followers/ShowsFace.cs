namespace Quandrel.RampartRaise.Content;

using Quandrel.Runtime;

/// <summary>Who has nothing to do looks up at us: of a crowd seen from behind there would be nothing but caps.</summary>
public sealed class ShowsFace : Component
{
    private const float Idles = .35f, PerSecond = 6;

    private float idleFor;

    public required Animator Moves { get; init; }

    protected override void OnUpdate()
    {
        idleFor = Moves.IsOn("moving") || Moves.IsOn("Carrying") ? 0 : idleFor + Clock.Delta;
        if (idleFor > Idles) Transform.Parent!.TurnTo(Stage.Current.Camera.Position, Clock.Share(PerSecond));
    }
}
