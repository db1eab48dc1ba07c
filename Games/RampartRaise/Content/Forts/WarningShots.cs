namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Archers with nobody in reach shoot at their enemy all the same, in volleys. The arrows fall on the edge of their ring and hurt nobody: one sees
/// the war, and how much the fort must still grow.
/// </summary>
public sealed class WarningShots : Component
{
    private const float Between = 2.2f, Farthest = 18, SecondsPerUnit = .24f, DrawSeconds = .3f, Short = .25f;

    /// <summary>A volley has so many arrows at least: where few archers stand, each shoots several, one after the other and side by side.</summary>
    private const int Volleyed = 3;
    private const float BetweenArrows = .26f, Apart = .7f;

    /// <summary>By so much of the time between two volleys each side is behind the one before: some arrows are always in the air.</summary>
    private const float Turn = .42f;

    private RampartRaiseEngine? engine;
    private int volleys;

    public required RampartRaiseArcher Archer { get; init; }

    private int Volley => (int)MathF.Floor(Clock.Time / Between - Archer.Id * Turn);

    /// <summary>The first volley is for whoever has just come: nobody stands about on his roof.</summary>
    protected override void OnStarted() => (engine, volleys) = (Scenes.Find<RampartRaiseEngine>(), Volley - 1);

    protected override void OnUpdate()
    {
        if (engine == null || engine.HasEnded || Volley == volleys || Archer.MyFort == null) return;
        volleys = Volley;
        var fort = Archer.MyFort;
        if (!Archer.Alive || fort.GetTargets().Count > 0 || FindEnemy(engine) is not { } enemy) return;
        var way = Vector3.Normalize((enemy.Transform.Position - fort.Transform.Position) with { Y = 0 });
        var beside = (Transform.Position - fort.Transform.Position) with { Y = 0 };
        beside -= way * Vector3.Dot(way, beside);       // side by side, as they stand: they would fall in a heap
        var aim = (fort.Transform.Position + way * (fort.AttackRadius() - Short) + beside) with { Y = 0 };
        int archers = Math.Max(1, engine.Archers.Count(one => one.MyFort == fort)), arrows = (Volleyed + archers - 1) / archers;
        var across = new Vector3(way.Z, 0, -way.X) * Apart;
        Transform.TweenLookAt(aim with { Y = Transform.Position.Y }, DrawSeconds);
        Archer._animator.Trigger("shoot");
        for (int i = 0; i < arrows; i++)
        {
            var place = aim + across * (i - (arrows - 1) / 2f);
            Tweens.After(DrawSeconds + i * BetweenArrows, () => Loose(place)).For(this);
        }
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
