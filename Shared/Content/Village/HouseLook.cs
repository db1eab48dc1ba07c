/*
 * Dresses a village house to suit its neighbours. The constructor builds a roof deck, plus one
 * inner corner and one climbing rose for each side, and hangs them on the house base, with corners
 * and roses hidden. OnCreated then finds the block on the same object and listens to its Dressed
 * event; each time that fires, Refresh colours the lawn, shows roses on blank walls and closes the
 * roof if it is flat.
 */
namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Village;

/// <summary>
/// Closes the corners of flat roofs, whatever the plan of the village, lets roses climb blank walls, and lays lawns like a chequered cloth.
/// Stands beside the block.
/// </summary>
public sealed class HouseLook : Component
{
    private const float Roof = .5f;

    private readonly SceneObject _deck, _corners, _roses = new("Roses", position: new(0, -Roof, 0));
    private readonly HouseParts _parts;
    private readonly HouseStyle _style;
    private IHouseBlock _block = null!;

    public HouseLook(HouseParts parts, HouseStyle style)
    {
        (_parts, _style) = (parts, style);
        _deck = new("Deck", position: new(0, Roof, 0)) { Hamlet.Deck.Airy(Rgba.Lerp(style.Roof, Palette.Cream, .55f)) };
        _corners = new("Inner Corners", position: new(0, Roof, 0));
        // Children are added in the order of the sides, so Refresh and CloseSide can use a
        // direction's number as their index.
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++)
        {
            _corners.Add(new SceneObject("Corner", Vector3.Zero, new(0, side * 90, 0), active: false) { Hamlet.InnerEave.Drawn(style.Roof) });
            _roses.Add(new SceneObject("Climbing", Vector3.Zero, new(0, side * 90, 0), active: false) { Hamlet.Roses.Airy(style.Roof) });
        }

        parts._houseBase.Add(_deck);
        parts._houseBase.Add(_corners);
        parts._houseBase.Add(_roses);
    }

    protected override void OnCreated()
    {
        _block = Object.Require<IHouseBlock>();
        _block.Dressed += Refresh;
    }

    private void Refresh()
    {
        if (_parts._ground.ActiveSelf) Mow();
        for (int side = 0; side < BlockDirections.SIDESCOUNT; side++) _roses.Children[side].SetActive(_block.IsBlankWall((BlockDirection)side));
        bool isFlat = _block.GetNeighbour(BlockDirection.Above) is null
            && !_parts._singleRoof.ActiveSelf && !_parts._singleRoofB.ActiveSelf && !_parts._singleRoofC.ActiveSelf;
        _deck.SetActive(isFlat);
        _corners.SetActive(isFlat);
        for (int side = 0; isFlat && side < BlockDirections.SIDESCOUNT; side++) CloseSide(side);
    }

    private void Mow()
    {
        var place = Transform.LocalPosition;
        // A step of one along X or Z flips the parity, so colours alternate. A remainder of -1 is
        // not zero either, so a house at (-1, 0) gets Lawns.Odd just like one at (1, 0).
        bool isEven = (int)MathF.Round(place.X + place.Z) % 2 == 0;
        _parts._ground.GetInChildren<MeshRenderer>(true)!.Colour = isEven ? _style.Lawns.Even : _style.Lawns.Odd;
    }

    private void CloseSide(int side)
    {
        BlockDirection ahead = (BlockDirection)side, right = (BlockDirection)((side + 3) % BlockDirections.SIDESCOUNT),
            left = (BlockDirection)((side + 1) % BlockDirections.SIDESCOUNT);
        bool hasRight = _block.GetNeighbour(right) is not null;
        if (_parts._roofEdges[side].ActiveSelf)
            _parts._roofEdges[side].GetInChildren<MeshRenderer>(true)!.Mesh = Hamlet.Eave(_block.GetNeighbour(left) is null, !hasRight);
        // The corner fills the notch of an L: there are blocks to the right and ahead, but none to
        // the right of the one ahead.
        _corners.Children[side].SetActive(hasRight && _block.GetNeighbour(ahead) is { } before && before.GetNeighbour(right) is null);
    }
}
