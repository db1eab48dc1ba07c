/*
 * Splits a total of hit points into walls and lines them up, each on its own piece of ground.
 * Setup only stores the total; Generate builds. It clears the container, measures the ground and
 * works out the walls before BuildWall uses both, and last it moves the end marker.
 */
namespace Quandrel.FuseSprint;

using System.Globalization;
using System.Numerics;
using Quandrel.Application.Utils.Engine;
using Quandrel.Runtime;

/// <summary>Builds the walls behind the finish line, each a little stronger than the one before.</summary>
public sealed class FinalRun : Component
{
    public required Template<Block> _wallTemplate;
    public required Template _groundTemplate;

    /// <summary>Moved to where the last wall's piece of ground ends.</summary>
    public required Transform _end;

    public required Transform _runContainer;

    /// <summary>What all walls together take.</summary>
    public int _totalCount = 5;

    /// <summary>
    /// A smaller total, also 0 or less, is raised to this.
    /// </summary>
    public int _minCount = 5;

    private int[] _walls = [];
    /// <summary>
    /// Stays in force if the ground template has no mesh renderer.
    /// </summary>
    private float _wallLength = 15;

    /// <summary>The hit points of all walls, in their order.</summary>
    public IReadOnlyList<int> Walls => _walls;

    public void Setup(int count) => _totalCount = count;

    public void Generate()
    {
        // Lets Generate be called again without piling a new row onto the old one.
        _runContainer.DestroyChildren();
        UpdateWallLength();
        CalculateWalls();
        for (int i = 0; i < _walls.Length; i++) BuildWall(i);
        _end.Position = _runContainer.Position + Vector3.UnitZ * (_wallLength * _walls.Length);
    }

    private void CalculateWalls()
    {
        var walls = new List<int>();
        int left = Math.Max(_totalCount, _minCount);
        for (int k = 1; left > 0; k++)
        {
            // Strengths go 1, 1, 2, 2, 3, 3 and so on, and the last takes what is left, so the sum
            // is exact. A total of 10 gives 1, 1, 2, 2, 3, 1.
            walls.Add(Math.Min((k + 1) / 2, left));
            left -= walls[^1];
        }

        // The remainder may be weaker than the walls before it; sorted, 10 becomes 1, 1, 1, 2, 2,
        // 3 and the strongest stands last.
        walls.Sort();
        _walls = [.. walls];
    }

    private void UpdateWallLength()
    {
        if (_groundTemplate.Inert.GetInChildren<MeshRenderer>(includeInactive: true) is { } ground) _wallLength = ground.Bounds.Size.Z;
    }

    private void BuildWall(int number)
    {
        // The middle of its piece: at length 15 the first wall stands at 7.5, the second at 22.5,
        // and five pieces end at 75.
        var place = new Vector3(0, 0, _wallLength * number + _wallLength / 2);
        var container = _runContainer.Object;
        var ground = _groundTemplate.Create(container);
        ground.Transform.LocalPosition = place;
        ground.Name = string.Format(CultureInfo.InvariantCulture, "{0} - Ground", number);

        var wall = _wallTemplate.Create(container);
        wall.Transform.LocalPosition = place;
        wall.Object.Name = string.Format(CultureInfo.InvariantCulture, "{0} - Wall: {1}hp", number, _walls[number]);
        // FinalBlockMonster chooses its monster by health and winBlock when it starts, so both
        // must be set by then.
        wall.SetHealth(_walls[number]);
        wall.winBlock = number == _walls.Length - 1;
        if (wall.winBlock && wall.Object.Find("Text/Banner") is { } banner) banner.SetActive(true);
        // Counts from 0, so the first monster keeps its size; at the default multiplier the fifth
        // is 1.6 times as large.
        if (wall.Get<FinalBlockMonster>() is { } monster) monster.SetDistance(number);
    }
}
