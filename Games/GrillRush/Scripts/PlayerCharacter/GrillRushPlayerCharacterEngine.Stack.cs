/*
 * Moves things onto and off the stack, whose content is simply the children of _stackParent.
 * AnimateItem adds a child and AnimateRemoval takes the last one, while TiltStack and UnTiltStack
 * rearrange those that remain. The stack is treated as holding one kind at a time:
 * _carriedItemType comes from the latest arrival and sets the spacing of all. Boxes are held still
 * and never tilted.
 */
namespace Quandrel.GrillRush.PlayerCharacter;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Utils;

/// <summary>What lies in the player's arms: it hops on and off, and leans back while he walks.</summary>
public sealed partial class GrillRushPlayerCharacterEngine
{
    private const float HopHeight = 1, HopOnSeconds = 0.25f, HopOffSeconds = 0.3f, TurnSeconds = 0.2f, BoxTurnSeconds = 0.4f, PunchSeconds = 0.3f;
    private const float TiltDegrees = 3, TiltDrop = 0.1f;
    private const float ShakeSeconds = 0.5f, BetweenShakes = 1.1f;

    private static readonly Vector3 Squash = new(0.2f, -0.2f, 0.2f), Shake = new(0.4f, -0.15f, 0.4f);

    /// <summary>Its children lie on each other in their order.</summary>
    public required Transform _stackParent;

    /// <summary>How high each thing is.</summary>
    public float _burgerOffset = 0.25f, _trashOffset = 0.25f, _burgerBoxOffset = 0.25f;

    /// <summary>Boxes are held nearer to the body.</summary>
    public float _burgerBoxSetback = 0.3f;

    private CarryableItemType _carriedItemType;
    private double _nextShake;

    public async Task AnimateItem(SceneObject item, int stackIndex, CarryableItemType itemType, CancellationToken ct)
    {
        // Comes first, because the places below are local to the stack and GetTiltedPosition reads
        // the item's index among its children.
        item.SetParent(_stackParent.Object);
        _carriedItemType = itemType;
        var place = new Vector3(0, OffsetOf(itemType) * stackIndex, 0);
        if (itemType == CarryableItemType.BurgerBox)
        {
            item.Transform.TweenLocalRotate(Vector3.Zero, BoxTurnSeconds);
            place.Z -= _burgerBoxSetback;
        }
        else if (_isMoving) place = GetTiltedPosition(item, place);

        await item.Transform.TweenLocalJump(place, HopHeight, HopOnSeconds).OnComplete(() =>
        {
            item.Transform.TweenPunchScale(Squash, PunchSeconds, 1, 0.2f);
            // He may have started or stopped walking while the item was in the air, so the whole
            // stack is set right again on landing.
            CheckStackTilt();
        }).Finished(ct);
    }

    public async Task<Option<SceneObject>> AnimateRemoval(Vector3 to, CancellationToken ct)
    {
        if (_stackParent.Object.Children is not [.., var top]) return default;
        // The thing may still be hopping on or tilting, and those tweens would pull against the
        // flight.
        top.Transform.KillTweens();
        top.SetParent(null);
        // A punch cut short could leave it squashed.
        top.Transform.LocalScale = Vector3.One;
        top.Transform.TweenRotate(Vector3.Zero, TurnSeconds);
        await top.Transform.TweenJump(to, HopHeight, HopOffSeconds).Finished(ct);
        // Absent, too, if the thing was destroyed during the hop.
        return top.ToOption().FilterDestroyed();
    }

    public void ShakeStack()
    {
        // Calls within 1.1 s of the last shake are ignored, so a shake of 0.5 s has ended before
        // the next begins.
        if (Clock.Time < _nextShake) return;
        _nextShake = Clock.Time + BetweenShakes;
        _stackParent.TweenPunchScale(Shake, ShakeSeconds, 4, 0.6f);
    }

    private float OffsetOf(CarryableItemType itemType) => itemType switch
    {
        CarryableItemType.Burger => _burgerOffset,
        CarryableItemType.Trash => _trashOffset,
        CarryableItemType.BurgerBox => _burgerBoxOffset,
        _ => 0,
    };

    private void CheckStackTilt()
    {
        if (_isMoving) TiltStack();
        else UnTiltStack();
    }

    /// <summary>
    /// Does not look at _isMoving, so StartMoving may call it before setting that flag. The lowest
    /// thing stays level and the fifth, index 4, turns by 12 degrees.
    /// </summary>
    private void TiltStack()
    {
        if (_carriedItemType == CarryableItemType.BurgerBox) return;
        var children = _stackParent.Object.Children;
        for (int i = 0; i < children.Count; i++)
        {
            children[i].Transform.TweenLocalRotate(new Vector3(TiltDegrees * i, 0, 0), TurnSeconds);
            children[i].Transform.TweenLocalMove(TiltedPlace(i), TurnSeconds);
        }
    }

    private void UnTiltStack()
    {
        if (_carriedItemType == CarryableItemType.BurgerBox) return;
        float height = OffsetOf(_carriedItemType);
        var children = _stackParent.Object.Children;
        for (int i = 0; i < children.Count; i++)
        {
            children[i].Transform.TweenLocalRotate(Vector3.Zero, TurnSeconds);
            children[i].Transform.TweenLocalMove(new Vector3(0, height * i, 0), TurnSeconds);
        }
    }

    private Vector3 GetTiltedPosition(SceneObject item, Vector3 otherwise)
    {
        int index = item.SiblingIndex;
        // An item that is not on the stack has no useful index there, so it keeps the upright
        // place.
        if (item.Parent != _stackParent.Object) return otherwise;
        item.Transform.TweenLocalRotate(new Vector3(TiltDegrees * index, 0, 0), TurnSeconds);
        return TiltedPlace(index);
    }

    /// <summary>Each thing lies a little further back than the one below it, more so the higher it is.</summary>
    private Vector3 TiltedPlace(int index)
    {
        // Sums the steps 0 to index - 1, and the product is always even, so the integer division
        // loses nothing. Index 4 with an offset of 0.25 gives a lean of 0.06, a height of 1 - 0.1
        // - 0.012 = 0.888 and a setback of 0.06 + 0.08 = 0.14.
        float lean = 0.01f * (index * (index - 1) / 2);
        return new(0, OffsetOf(_carriedItemType) * index - TiltDrop - 0.2f * lean, lean + 0.02f * index);
    }
}
