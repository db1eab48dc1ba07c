/*
 * Piles up coins in layers and sends them to the player when he collects them. Setup fills the
 * pile without animation, AddCurrency lets coins jump onto it, and CollectCurrency empties it. All
 * three work on _currencyStack, whose count also decides where the next coin goes. The pile is
 * only a picture and stops growing at MaxStackCount.
 */
namespace Quandrel.GameHub.House.Visitors;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Application.Haptics;
using Quandrel.Runtime;
using R3;

/// <summary>The coins at the desk. There may be more of them than the stack can show.</summary>
public sealed class VisitorCurrencyBankStack : Component
{
    public required Template _currencyTemplate;
    public (int X, int Y) _baseSize = (5, 5);
    public Vector3 _spacing = Vector3.One;
    public int _maxStackHeight = 10;
    public required PlayerColliderTriggerBehaviour _playerColliderTrigger;

    private readonly Stack<SceneObject> _currencyStack = [];

    public ReadOnlyReactiveProperty<bool> IsPlayerInTrigger => _playerColliderTrigger.IsPLayerInTrigger;

    public int MaxStackCount => _baseSize.X * _baseSize.Y * _maxStackHeight;

    /// <summary>
    /// Fills a row along X, then the rows along Z, then the next layer up. With a base of 5 by 5
    /// and 32 coins lying, the next goes to X 2, Z 1 (32 / 5 is 6, and 6 % 5 is 1) and layer 1.
    /// </summary>
    private Vector3 NextPosition
    {
        get
        {
            int count = _currencyStack.Count, layer = _baseSize.X * _baseSize.Y;
            return Transform.Position + _spacing * new Vector3(count % _baseSize.X, count / layer, count / _baseSize.X % _baseSize.Y);
        }
    }

    /// <summary>
    /// Each coin is pushed before the next is placed, as the place follows from the count. With the
    /// default sizes, 300 coins show as 250.
    /// </summary>
    public void Setup(int initialAmount)
    {
        for (int i = Math.Min(initialAmount, MaxStackCount); i > 0; i--)
            _currencyStack.Push(_currencyTemplate.Create(NextPosition, Quaternion.Identity, Object));
    }

    public void AddCurrency(Vector3 startPosition, int amount)
    {
        for (int i = 0; i < amount; i++)
        {
            var coin = _currencyTemplate.Create(startPosition, FlyingCoin.RandomRotation(), Object);
            var jump = coin.Transform.TweenJump(NextPosition, 2, .5f).Delay(i * .1f);
            coin.Transform.TweenRotate(Quaternion.Identity, .4f).Delay(i * .1f);
            // A coin joins the pile while still in the air, so the next one aims at the place
            // after it. Once the pile is full, a coin still makes its jump and is destroyed on
            // landing.
            if (_currencyStack.Count < MaxStackCount) _currencyStack.Push(coin);
            else jump.OnComplete(coin.Destroy);
        }
    }

    /// <summary>The last coin in leaves first.</summary>
    public void CollectCurrency(Transform target, IHapticsController hapticsController)
    {
        for (float delay = 0; _currencyStack.TryPop(out var coin); delay += .02f)
        {
            // The coin may still be jumping in, and its old tweens would pull against the new
            // ones. The coins start .02 seconds apart, so the 51st leaves after one second, but
            // the stack itself is empty at once.
            coin.Transform.KillTweens();
            Tweens.After(delay, () => Collect(coin, target, hapticsController)).For(coin);
        }
    }

    private static void Collect(SceneObject coin, Transform target, IHapticsController hapticsController)
    {
        // Under the player first, so that the later local jump ends at him even if he walks on.
        coin.SetParent(target.Object);
        var place = coin.Transform;
        Tweens.Sequence()
            .Append(place.TweenMove(place.Position + 2 * Vector3.UnitY + FlyingCoin.RandomOffset(.5f), .3f))
            .Join(place.TweenRotate(FlyingCoin.RandomRotation(), .4f))
            .Append(place.TweenLocalJump(Vector3.UnitY, 1, .4f))
            .Join(place.TweenScale(.6f, .4f))
            .Call(hapticsController.LightFeedback)
            .Call(coin.Destroy).For(coin);
    }
}
