namespace Quandrel.Shared.Village;

using Quandrel.Runtime;

/// <summary>
/// All that a block of a village can show. A <see cref="HouseBlock{TBlock}"/> switches the parts on and off, and copies the templates
/// onto its free sides, where they face the front until they are turned.
/// </summary>
public sealed class HouseParts
{
    /// <summary>The body of a piece of land.</summary>
    public required SceneObject _ground;

    /// <summary>The body of a storey.</summary>
    public required SceneObject _houseBase;

    public required SceneObject _pierFront, _pierLeft, _pierBack, _pierRight;

    /// <summary>The edge of a flat roof on each side, by the number of its direction.</summary>
    public required SceneObject[] _roofEdges;

    /// <summary>Pointed roofs for what stands alone.</summary>
    public required SceneObject _singleRoof, _singleRoofB, _singleRoofC;

    public required SceneObject _chimney;

    public required SceneObject _bottomEdgeFront, _bottomEdgeLeft, _bottomEdgeBack, _bottomEdgeRight;

    /// <summary>Holds a leaf "Door", and that a "Walk Point" where people go who leave the house.</summary>
    public required Template _door;

    public required Template _window;

    /// <summary>One storey of poles, for houses that have lost their land.</summary>
    public required Template _support;

    /// <summary>Marks land that may become a field.</summary>
    public required SceneObject _farmSpot;

    public IEnumerable<SceneObject> All =>
    [
        _ground, _houseBase, _pierFront, _pierLeft, _pierBack, _pierRight, .. _roofEdges, _singleRoof, _singleRoofB, _singleRoofC, _chimney,
        _bottomEdgeFront, _bottomEdgeLeft, _bottomEdgeBack, _bottomEdgeRight, _farmSpot,
    ];

    public SceneObject PierOn(BlockDirection side) => On(side, _pierFront, _pierLeft, _pierBack, _pierRight);

    internal SceneObject BottomEdgeOn(BlockDirection side) =>
        On(side, _bottomEdgeFront, _bottomEdgeLeft, _bottomEdgeBack, _bottomEdgeRight);

    private static SceneObject On(BlockDirection side, SceneObject front, SceneObject left, SceneObject back, SceneObject right) => side switch
    {
        BlockDirection.Front => front,
        BlockDirection.Left => left,
        BlockDirection.Back => back,
        _ => right,
    };
}
