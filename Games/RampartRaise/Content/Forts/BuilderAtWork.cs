namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Belongs on a building site: as long as it is somebody's, one of his people hammers in its scaffold. On a turret its roof is off meanwhile.
/// </summary>
internal sealed class BuilderAtWork : Component
{
    private const float Size = .66f;

    private static readonly Gear Trade = new() { Head = FortParts.WoollyHat, Right = Tools.Hammer };

    private static readonly Vector3 Place = new(.12f, -.42f, .16f), Turn = new(0, 205, 0);

    private RampartRaiseFort? _fort;
    private ConstructionBlock? _below;
    private Vector3Int _cell;

    protected override void OnStarted()
    {
        _fort = Object.Require<Collector>().MyFort;
        if (_fort == null) return;
        _cell = _fort._grid.CellAt(Transform.Position);
        if (_fort.Id == Sides.Nobody) return;
        var builder = Hammering(_fort._currentIndex, _fort.Id);
        (builder.Transform.LocalPosition, builder.Transform.LocalAngles, builder.Transform.LocalScale) = (Place, Turn, new(Size));
        Object.Add(builder);
    }

    private static SceneObject Hammering(int number, int side)
    {
        var figure = PlainFigure.Create(Outfit.Guest(number) with { Shirt = Sides.Colours[side], HairColour = Palette.WoodDark }, Trade);
        figure.Add(new ClipPlayer(FigureClips.Chop) { PlaysAtOnce = true });
        return new("Builder") { figure, new GlancesBack { IsActor = true, HoldsHeadUp = .7f }, new ContactShade { Radius = .34f } };
    }

    /// <summary>The site is opened a moment before the storey below it stands.</summary>
    protected override void OnUpdate()
    {
        if (_fort == null || _cell.Y == 0 || _below != null) return;
        _below = _fort.GetBlock(_cell - new Vector3Int(0, 1, 0));
        PutRoofOn(false);
    }

    protected override void OnDisabled() => PutRoofOn(true);

    /// <summary>Which roof it has, if any, is up to the block: here they only shrink.</summary>
    private void PutRoofOn(bool isOn)
    {
        if (_below == null) return;
        foreach (var roof in (ReadOnlySpan<SceneObject>)[_below.singleRoof, _below.singleRoofB, _below.singleRoofC])
            roof.Transform.LocalScale = new(isOn ? 1 : 0);
    }
}
