namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;

/// <summary>
/// A turret that stands between us and somebody who fights sinks into its own ground floor, with all that is being built on it, until he has gone on:
/// one sees him over its roof. Archers before him duck behind their battlement.
/// </summary>
public sealed class DuckingTowers : Component
{
    /// <summary>How far beside a tower somebody is hidden, and how far behind it for each of its storeys.</summary>
    private const float Beside = 1.05f, PerStorey = 1.35f, Roof = 1.3f;

    /// <summary>So much more room is made for the player than for his rivals: no wall cuts his face in two, or throws its shadow on it.</summary>
    private const float ForPlayer = 1.45f;

    /// <summary>Once it has ducked it waits until he is well beyond it.</summary>
    private const float Patience = 1.3f, Pace = 8, Still = .002f;

    /// <summary>At the end one looks from lower down, and nothing stands beside the victor.</summary>
    private const float AroundVictor = 2.3f, FromBelow = 1.6f;

    /// <summary>So far an archer hides somebody beside and behind him, and so far he ducks.</summary>
    private const float Shoulders = .8f, Shadow = 2.7f, Crouch = .68f;

    private readonly Dictionary<(RampartRaiseFort Fort, int X, int Z), float> _sunk = [];
    private readonly List<Fighter> _fighters = [];
    private Vector3 _view;

    public required RampartRaiseEngine Engine { get; init; }
    public required Battlefield Field { get; init; }

    protected override void OnLateUpdate()
    {
        FindFighters();
        foreach (var fort in Engine.LevelForts)
        {
            if (fort == null) continue;
            foreach (var block in fort.Blocks)
                if (block.blockAbove == null) Duck(fort, block);
        }

        foreach (var archer in Engine.Archers)
        {
            var figure = archer._animator.Transform;
            if (Tweens.IsTweening(figure)) continue;        // he has just jumped onto his roof
            figure.LocalPosition = new(0, figure.LocalPosition.Y.Nearing(Hides(archer.Transform, Shoulders, Shadow) ? -Crouch : 0, Pace), 0);
        }
    }

    private void Duck(RampartRaiseFort fort, ConstructionBlock top)
    {
        var column = (fort, top.coordinates.X, top.coordinates.Z);
        float before = _sunk.GetValueOrDefault(column), storeys = top.coordinates.Y;
        if (before == 0 && storeys == 0) return;
        float patience = before > storeys / 2 ? Patience : 1;
        float wanted = storeys > 0 && Hides(top.Transform, Beside * patience, (storeys * PerStorey + Roof) * patience) ? storeys : 0;
        float sunk = before.Nearing(wanted, Pace);
        if (MathF.Abs(sunk - wanted) < Still) sunk = wanted;
        _sunk[column] = sunk;
        if (before != 0 || sunk != 0) Sink(fort, top.coordinates, sunk);
    }

    private void FindFighters()
    {
        _view = Field.View;
        _fighters.Clear();
        foreach (var character in Engine.RampartRaiseCharacters)
            if (character != null) _fighters.Add(new(AsSeen(SeenPlace.Of(character)), character.IsNPC ? 1 : ForPlayer));
    }

    private bool Hides(Transform thing, float beside, float behind)
    {
        if (Engine.HasEnded) (beside, behind) = (AroundVictor, behind * FromBelow);
        var place = AsSeen(thing.Position);
        foreach (var (at, room) in _fighters)
        {
            var way = at - place;
            if (way.Y > 0 && way.Y < behind && MathF.Abs(way.X) < beside * room) return true;
        }

        return false;
    }

    /// <summary>Where something stands on the ground: how far to the side as we see it, and how far back.</summary>
    private Vector2 AsSeen(Vector3 place) => new(place.X * _view.Z - place.Z * _view.X, place.X * _view.X + place.Z * _view.Z);

    private static void Sink(RampartRaiseFort fort, Vector3Int column, float depth)
    {
        var down = new Vector3(0, -depth, 0);
        foreach (var block in fort.Blocks)
            if (block.coordinates.X == column.X && block.coordinates.Z == column.Z) BlockKit.StoreyOf(block).LocalPosition = down;
        if (fort._currentCollector != null && fort._currentIndex < fort._constructionSlots.Count)
        {
            var site = fort._constructionSlots[fort._currentIndex].Position;
            if (IsOn(site)) fort._currentCollector.Transform.Position = site + down;
        }

        var scaffold = fort.Object.Find(FortKit.Scaffolding)!.Transform;
        if (scaffold.Object.IsActive && IsOn(scaffold.Position)) scaffold.Position += down;        // it is put back into its place in every frame

        bool IsOn(Vector3 place) => fort._grid.CellAt(place) is var cell && cell.X == column.X && cell.Z == column.Z;
    }

    private readonly record struct Fighter(Vector2 At, float Room);
}
