namespace Quandrel.Climbing;

using Quandrel.Runtime;

/// <summary>
/// Somebody is always there to be chased or shaken off: a rival far above takes his time, and one who is left behind climbs for his life.
/// Nobody stays in front of the player's face.
/// </summary>
internal sealed class KeepsInSight : Component
{
    private const float Above = 2.4f, Below = -2, Beside = 1.3f;

    private static readonly (float, float) Usual = (.55f, 1.15f), Slow = (1.8f, 2.8f), Fast = (.22f, .45f);

    private global::ClimberEngine? engine;

    public required global::Climber Climber { get; init; }

    protected override void OnStarted() => engine = Scenes.Find<global::ClimberEngine>();

    protected override void OnUpdate()
    {
        var player = engine == null ? null : engine.Player;
        if (player == null) return;
        if (player.Dead)
        {
            Climber._autoClimbRange = Fast;        // away from the shark
            return;
        }

        float ahead = Climber._pivotPoint.Position.Y - player._pivotPoint.Position.Y;
        Climber._autoClimbRange = ahead switch
        {
            > Above or (> -Beside and < 0) => Slow, < Below or (>= 0 and < Beside) => Fast, _ => Usual,
        };
    }
}
