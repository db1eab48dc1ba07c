namespace Quandrel.ClashPair.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Draws a good line over and over, until the player has drawn one of his own.</summary>
public sealed class LineHint : Component
{
    private const int Longest = 5;
    private const float CellSeconds = .36f;

    private static readonly Vector3 OutOfSight = new(0, -100, 0);

    private readonly List<Cell> _line = [];
    private float _time;

    public required GridManager Grid { get; init; }

    protected override void OnCreated() => Grid.BoardLoaded += _ => _line.Clear();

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

        float at = Math.Clamp(_time / CellSeconds - 1, 0, _line.Count - 1);
        int step = Math.Min((int)at, _line.Count - 2);
        Transform.Position = Vector3.Lerp(_line[step].Transform.Position, _line[step + 1].Transform.Position, at - step);
    }

    /// <summary>Keeps the longest way on from there over pests of one colour.</summary>
    private void Search(List<Cell> line)
    {
        if (_line.Count == Longest) return;
        if (line.Count > _line.Count)
        {
            _line.Clear();
            _line.AddRange(line);
        }

        foreach (var next in Grid.GetNeighboursAllDirections(line[^1]))
        {
            if (next.block == null || next.prop == null || next.prop.team != Prop.Team.enemy || line.Contains(next)
                || (line.Count > 1 && next.block.type != line[1].block!.type)) continue;
            line.Add(next);
            Search(line);
            line.RemoveAt(line.Count - 1);
        }
    }
}
