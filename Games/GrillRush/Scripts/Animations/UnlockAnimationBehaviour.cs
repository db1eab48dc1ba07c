namespace Quandrel.GrillRush.Animations;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets the parts of what was bought pop up one after the other, and puts the player aside who stands where they come up.</summary>
public sealed class UnlockAnimationBehaviour : Component, IUnlockableItemAnimation
{
    private const float PopSeconds = 0.5f;
    private const string PlayerTag = "Player";

    public List<SceneObject> _items = [];
    public float _delayBetweenItems = 0.1f;

    /// <summary>What the player must not stand in.</summary>
    public List<Collider> _colliders = [];

    public required Transform _targetTransformForPlayer;

    public Task Animate(CancellationToken ct)
    {
        for (int i = 0; i < _items.Count; i++)
        {
            var item = _items[i].Transform;
            item.LocalScale = Vector3.Zero;
            Tweens.Sequence().Wait(i * _delayBetweenItems).Append(item.TweenScale(1, PopSeconds).Ease(Ease.OutBack)).OnUpdate(CheckForPlayerCollision)
                .For(item).Finished(ct).Forget();
        }

        return Task.CompletedTask;
    }

    private void CheckForPlayerCollision()
    {
        if (Scenes.FindTagged(PlayerTag) is not { } player || player.Get<CapsuleCollider>() is not { } capsule) return;
        var (min, max) = capsule.Bounds;
        foreach (var collider in _colliders)
        {
            var (low, high) = collider.Bounds;
            if (min.X > high.X || min.Y > high.Y || min.Z > high.Z || max.X < low.X || max.Y < low.Y || max.Z < low.Z) continue;
            player.Transform.Position = _targetTransformForPlayer.Position;
            return;
        }
    }
}
