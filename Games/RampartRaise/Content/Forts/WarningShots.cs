namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// An archer with nobody in reach shoots at his enemy all the same. His arrows fall on the edge of his ring and hurt nobody: one sees the war, and
/// how much his fort must still grow.
/// </summary>
public sealed class WarningShots : Component
{
    private const float Between = 1.1f, Farthest = 18, SecondsPerUnit = .24f, DrawSeconds = .3f, Short = .25f, Spread = 26;

    private readonly Random random = new(7);       // its own: what is only to be seen must not change what the game draws by lot
    private RampartRaiseEngine? engine;
    private float next;

    public required RampartRaiseArcher Archer { get; init; }

    protected override void OnStarted()
    {
        engine = Scenes.Find<RampartRaiseEngine>();
        next = Clock.Time + Between * (.5f + Transform.Position.X * .37f % .5f);
    }

    protected override void OnUpdate()
    {
        if (engine == null || engine.HasEnded || Clock.Time < next || Archer.MyFort == null) return;
        var fort = Archer.MyFort;
        next = Clock.Time + Between * (.8f + .4f * random.NextSingle());
        if (!Archer.Alive || fort.GetTargets().Count > 0 || FindEnemy(engine) is not { } enemy) return;
        var way = (enemy.Transform.Position - fort.Transform.Position) with { Y = 0 };
        way = Vector3.Transform(way, Angles3.ToRotation(0, Spread * (random.NextSingle() * 2 - 1), 0));     // or they would fall in a heap
        var aim = (fort.Transform.Position + Vector3.Normalize(way) * (fort.AttackRadius() - Short)) with { Y = 0 };
        Transform.TweenLookAt(aim with { Y = Transform.Position.Y }, DrawSeconds);
        Archer._animator.Trigger("shoot");
        Tweens.After(DrawSeconds, () => Loose(aim)).For(this);
    }

    private RampartRaiseCharacter? FindEnemy(RampartRaiseEngine battle)
    {
        var (nearest, least) = ((RampartRaiseCharacter?)null, Farthest);
        foreach (var character in battle.RampartRaiseCharacters)
        {
            float distance = Vector3.Distance(character.Transform.Position, Transform.Position);
            if (character.Alive && character.Id != Archer.Id && distance < least) (nearest, least) = (character, distance);
        }

        return nearest;
    }

    private void Loose(Vector3 aim)
    {
        var arrow = Archer._projectileTemplate!.Create(Archer._shootPoint.Position, Quaternion.Identity);
        arrow.Side = Archer.Id;
        arrow.Fly(arrow.Transform, aim, SecondsPerUnit * Vector3.Distance(arrow.Transform.Position, aim), collides: false);
    }
}
