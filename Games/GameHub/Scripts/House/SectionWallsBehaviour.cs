/*
 * Builds the back and side walls of a section from the templates of the house's style. Setup picks
 * the style and has to run before UpdateWalls, which can be called again whenever the surroundings
 * change: it destroys what it made before and builds anew. Wall.Special means a low wall at the
 * back but a wall with a door at the sides.
 */
namespace Quandrel.GameHub.House;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>The walls of one section. There is never one in front: that is where the viewer looks in.</summary>
public sealed class SectionWallsBehaviour : Component
{
    private const float WALL_DEPTH = .228f;

    public required List<WallSet> _wallsets;
    public bool _noWalls, _moveTopWallLeft, _moveTopWallRight, _strechTopWall;
    public required Transform _wallParent;

    /// <summary>
    /// Holds whatever UpdateWalls has created, the hallway's end piece included; an object left out
    /// of it would survive the next rebuild and stand there twice.
    /// </summary>
    private readonly List<SceneObject> _walls = new(3);
    private int _styleIndex;

    /// <summary>
    /// Wraps around, so with 2 wall sets style 3 uses the one at place 1.
    /// </summary>
    public void Setup(IHouseState houseState) => _styleIndex = houseState.StyleIndex % _wallsets.Count;

    public void UpdateWalls(IHouseState houseState, Wall top, Wall left, Wall right)
    {
        if (_noWalls) return;
        foreach (var wall in _walls) wall.Destroy();
        _walls.Clear();
        var set = _wallsets[_styleIndex];
        if (top != Wall.None) AddTopWall(houseState, set, top == Wall.Special ? set.LowWallTemplate : set.FullWallTemplate);
        // The templates stand at the back, so a turn of 270 degrees about y makes a left wall and
        // one of 90 a right wall.
        if (left != Wall.None) AddSideWall(set, left, 270);
        if (right != Wall.None) AddSideWall(set, right, 90);
    }

    private void AddTopWall(IHouseState houseState, WallSet set, Template template)
    {
        var wall = template.Create(_wallParent.Object);
        _walls.Add(wall);
        // Moves by one wall's depth along the world's x axis, whatever way the parent is turned.
        // With both flags set the two moves cancel out.
        if (_moveTopWallLeft) wall.Transform.Translate(-Vector3.UnitX * WALL_DEPTH, inWorld: true);
        if (_moveTopWallRight) wall.Transform.Translate(Vector3.UnitX * WALL_DEPTH, inWorld: true);
        if (!_strechTopWall) return;
        // Adds .114 to the x scale, half of WALL_DEPTH, so a wall of scale 1 becomes 1.114 wide.
        wall.Transform.LocalScale += Vector3.UnitX * (WALL_DEPTH / 2);
        // Only a stretched back wall gets the end piece, and only if the style has one. The name
        // is filled in where the piece can display it.
        if (set.HallwayEndContent is not { } template2) return;
        var end = template2.Create(Object);
        _walls.Add(end);
        if (end.TryGet<HousePlayerNameDisplayBehaviour>(out var display)) display.Setup(houseState);
    }

    private void AddSideWall(WallSet set, Wall kind, float turn)
    {
        var wall = (kind == Wall.Special ? set.DoorWallTemplate : set.FullWallTemplate).Create(_wallParent.Object);
        wall.Transform.LocalAngles = new(0, turn, 0);
        _walls.Add(wall);
    }

    /// <summary>The walls of one style, each made to stand at the back.</summary>
    public sealed class WallSet
    {
        public required Template FullWallTemplate, LowWallTemplate, DoorWallTemplate;
        public Template? HallwayEndContent;
    }
}
