namespace Quandrel.HamletCraft.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Sounds once when a block is set, each a little higher than the one below it, and goes.</summary>
public sealed class Knocking : Component
{
    private const float Lowest = .9f, PerUnit = .08f, Seconds = 1.5f;

    protected override void OnStarted()
    {
        var source = Object.Require<SoundSource>();
        source.Pitch = Lowest + MathF.Max(0, Transform.Position.Y) * PerUnit;
        source.Play(Transform.Position.Y < 0 ? SoundBook.Splash : SoundBook.PutDown);
        Tweens.After(Seconds, Object.Destroy).For(this);
    }
}
