namespace Quandrel.HamletCraft.Content;

using Quandrel.Runtime;

/// <summary>Is heard whenever its object is switched on.</summary>
public sealed class Bang : Component
{
    protected override void OnStarted() => Object.Require<SoundSource>().Play();
}
