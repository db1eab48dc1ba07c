namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Draws a good line over and over, best through a star, until the player has drawn one of his own.</summary>
public sealed class LineHint : Component
{
    private const int Longest = 7, StarWorth = 10;
    private const float CellSeconds = .36f;

    /// <summary>It begins beside the walker: on him it would hide his face.</summary>
    private const float FromHim = .6f;

    private static readonly Vector3 OutOfSight = new(0, -100, 0);

    private readonly List<Cell> _line = [];
    private float _time;
    private int _worth;

    public required GridManager Grid { get; init; }

    protected override void OnCreated() => Grid.BoardLoaded += _ =>
    {
        _line.Clear();
        _worth = 0;
    };

    protected override void OnUpdate()
    {
        if (Grid.gameState == GridManager.State.play)
        {
            Object.Destroy();
            return;
        }

        if (_line.Count == 0)
            foreach (var walker in Grid.characters)
                if (walker.team == Prop.Team.playerA && walker.cell != null) Search([walker.cell]);
        _time = Grid.Line.Count > 0 || _line.Count < 2 || _time > (_line.Count + 2) * CellSeconds ? 0 : _time + Clock.Delta;
        if (_time == 0)
        {
            Transform.Position = OutOfSight;
            return;
        }

        float at = Math.Clamp(_time / CellSeconds - 1 + FromHim, FromHim, _line.Count - 1);
        int step = Math.Min((int)at, _line.Count - 2);
        Transform.Position = Vector3.Lerp(_line[step].Transform.Position, _line[step + 1].Transform.Position, at - step);
    }

    /// <summary>Keeps the best way on from there: over pests of one colour, and any colour again after a star.</summary>
    private void Search(List<Cell> line, Block.Type colour = Block.Type.joker, int stars = 0)
    {
        int worth = line.Count + stars * StarWorth;
        if (worth > _worth)
        {
            _worth = worth;
            _line.Clear();
            _line.AddRange(line);
        }

        if (line.Count == Longest) return;
        foreach (var next in Grid.GetNeighboursAllDirections(line[^1]))
        {
            if (next.block == null || next.prop == null || line.Contains(next)) continue;
            var prop = next.prop;
            bool isStar = prop.orb;
            if (isStar ? !prop.active : prop.team != Prop.Team.enemy || (colour != Block.Type.joker && next.block.type != colour)) continue;
            line.Add(next);
            Search(line, isStar ? Block.Type.joker : next.block.type, stars + (isStar ? 1 : 0));
            line.RemoveAt(line.Count - 1);
        }
    }
}
