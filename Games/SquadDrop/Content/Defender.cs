namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// One of the rank and file who stands on his castle, throws what he has at those who storm it, and goes down with what he stands on.
/// </summary>
internal sealed class Defender : Component
{
    private const float Size = .95f, Every = 2.9f, First = 1.4f, Later = 1.3f, ToUs = 200, ToTheField = 98;

    /// <summary>On the enemy's wall, beside the keep.</summary>
    private static readonly Vector3[] Wall = [new(-.95f, 1.3f, .2f), new(.95f, 1.3f, .2f)];

    /// <summary>The part of the castle below his feet, and where on it.</summary>
    public required SceneObject Ground { get; init; }
    public required Vector3 Place { get; init; }

    /// <summary>
    /// Two on the enemy's wall, and one on the tower that the player's captain leaves free: on the wall he would hide whom he fights.
    /// </summary>
    public static IEnumerable<SceneObject> Of(SceneObject castle, SquadDropEngine engine, Season season)
    {
        var parts = castle.Require<Crumbling>().Parts;
        if (castle.Require<SquadDropUnit>().PlayerTeam)
            return [Build(parts[^4], new(0, Stronghold.TowerHeight(season), 0), engine, season, isOwn: true, 0)];
        return Wall.Select((place, number) => Build(parts[^1], place, engine, season, isOwn: false, number + 1));
    }

    protected override void OnLateUpdate()
    {
        if (Ground == null) Object.Destroy();
        else Transform.Position = Ground.Transform.ToWorld(Place);
    }

    private static SceneObject Build(SceneObject ground, Vector3 place, SquadDropEngine engine, Season season, bool isOwn, int number)
    {
        var figure = Recruit.Dress(isOwn, number);
        (figure.Transform.LocalAngles, figure.Transform.LocalScale) = (new(0, isOwn ? ToTheField : ToUs, 0), new(Size));
        var moves = new Animator(TroopClips.Defenders);
        figure.Add(moves);
        figure.Add(new Defender { Ground = ground, Place = place });
        figure.Add(new Pelting
        {
            Engine = engine, Season = season, Moves = moves, IsOwn = isOwn, Every = Every, First = First + number * Later,
            IsReady = static () => true,
        });
        return figure;
    }
}
