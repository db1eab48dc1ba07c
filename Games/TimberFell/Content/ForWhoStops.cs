namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.TimberFell.TriggerZones;

/// <summary>Lets a place on the ground notice only who stops there: nobody is held up on his way past it.</summary>
internal sealed class ForWhoStops : Component
{
    /// <summary>In units a second.</summary>
    private const float Slow = 1;

    private const float Feet = .15f;

    private Transform? hero;
    private Vector3 last;

    public required PlayerCharacterTriggerZone Zone { get; init; }
    public required BoxCollider Ground { get; init; }

    protected override void OnStarted()
    {
        hero = Scenes.FindTagged("Player")?.Transform;
        Ground.Enabled = false;
    }

    protected override void OnUpdate()
    {
        if (hero == null || Zone.CurrentPlayerInZone.CurrentValue.HasValue) return;       // he will be noticed when he leaves
        bool hasStopped = Vector3.Distance(hero.Position, last) < Slow * Clock.Delta;
        last = hero.Position;
        var away = Vector3.Abs(hero.Position - Transform.Position - Ground.Centre);
        Ground.Enabled = hasStopped && away.X < Ground.Size.X / 2 + Feet && away.Z < Ground.Size.Z / 2 + Feet;
    }
}
