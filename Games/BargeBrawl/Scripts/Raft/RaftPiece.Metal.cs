/*
 * Collects metal in a basket on the piece and swaps the full basket for a cannon. AddMetal creates
 * the basket when there is none, lays each metal into a grid and calls BuildCannon once enough has
 * come. The cannon exists at once but appears only after the last metal has settled, and the end
 * of its sequence removes the basket.
 */
namespace Quandrel.BargeBrawl;

using System.Numerics;
using Quandrel.Runtime;

// How metal becomes a cannon.
public sealed partial class RaftPiece
{
    private const int METAL_PER_CANNON = 9, METAL_PER_ROW = 3, MOST_ASKEW = 5;
    private const float METAL_JUMP_HEIGHT = 2, METAL_SECONDS = 0.5f, METAL_TURN_SECONDS = 0.6f, METAL_SCALE = 0.7f, PUNCH_SECONDS = 0.3f;
    private const float CANNON_PAUSE = 0.5f, CANNON_JUMP_HEIGHT = 1, CANNON_JUMP_SECONDS = 0.5f, CANNON_GROW_SECONDS = 0.25f;

    private static readonly Vector3 LandPunch = new(0.2f, -0.2f, 0.2f);

    public void AddMetal(IResource resource)
    {
        if (resource.Type != ResourceType.Metal)
        {
            Log.Warning("Resource is not metal");
            return;
        }

        if (_basket == null) _basket = _basketTemplate.Create(Object);
        // The number counts from zero and picks the place in the grid, while MetalCount is already
        // the new total. The ninth metal is number 8 and starts the cannon in this same call, with
        // its own jump still running.
        int number = MetalCount++;
        if (resource is ResourceBehaviour metal) LayDown(metal, number, _basket);
        if (MetalCount >= METAL_PER_CANNON) BuildCannon(_basket);
    }

    private void LayDown(ResourceBehaviour metal, int number, CannonResourceHolder basket)
    {
        // Pickup changes the parent first, so the place below is local to the basket's
        // ResourceParent.
        metal.Pickup(basket.ResourceParent);
        // Rows of three run along x, and each new row steps back along z. With an offset of 0.2,
        // number 4 has column 1 and row 1 and lies at (0.2, 0, -0.2) from the metal point.
        var place = _metalPoint.LocalPosition + new Vector3(_metalOffset * (number % METAL_PER_ROW), 0, -_metalOffset * (number / METAL_PER_ROW));
        Tweens.Sequence()
            .Append(metal.Transform.TweenLocalJump(place, METAL_JUMP_HEIGHT, METAL_SECONDS))
            .Join(metal.Transform.TweenScale(METAL_SCALE, METAL_SECONDS))
            .Join(metal.Transform.TweenRotate(new Vector3(0, Dice.Range(-MOST_ASKEW, MOST_ASKEW), 0), METAL_TURN_SECONDS))
            .Append(metal.Transform.TweenPunchScale(LandPunch, PUNCH_SECONDS, 1, 0.2f))
            .For(metal.Transform);
    }

    /// <summary>It counts from now on, but only shoots when it stands. A hit may take it, or its basket, before that.</summary>
    private void BuildCannon(CannonResourceHolder basket)
    {
        IsCannonConstruction = false;
        AddCannon();
        // DestroyCannon may empty the field before the callbacks below run, so they hold on to
        // this local.
        var cannon = _currentCannon!;
        cannon.DisableShooting(true);
        basket.Animation.Play();
        var (place, model) = (cannon.Transform, cannon.Model);
        model.LocalScale = Vector3.Zero;
        // The wait is 0.6 + 0.3 + 0.5 = 1.4 seconds: the last metal's turn and punch, then a
        // pause. Jump and punch add 0.8, so shooting starts after about 2.2 seconds.
        Tweens.Sequence()
            .Wait(METAL_TURN_SECONDS + PUNCH_SECONDS + CANNON_PAUSE)
            .Append(place.TweenLocalJump(Vector3.Zero, CANNON_JUMP_HEIGHT, CANNON_JUMP_SECONDS))
            .Join(model.TweenScale(1, CANNON_GROW_SECONDS))
            .Append(model.TweenPunchScale(LandPunch, PUNCH_SECONDS, 1, 0.2f))
            .For(place)
            .OnComplete(() => cannon.DisableShooting(false))
            .OnKill(() => RemoveBasket(basket));
    }

    private void RemoveBasket(CannonResourceHolder basket)
    {
        if (basket == null) return;
        basket.Object.Destroy();
        // The field may have been emptied by DestroyCannonConstruction, or filled with a newer
        // basket by AddMetal, since the sequence began. Only a field that still holds this basket
        // is cleared.
        if (_basket == basket) _basket = null;
    }
}
