namespace Quandrel.RailFrenzy;

using Quandrel.Runtime;

/// <summary>Goes with the last of its particles.</summary>
public sealed class DestroyParticleAfterPlay : Component
{
    protected override void OnStarted() => Tweens.After(Object.Require<Particles>().Style.Life, Object.Destroy).For(this);
}
