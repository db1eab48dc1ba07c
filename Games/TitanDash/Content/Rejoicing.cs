namespace Quandrel.TitanDash.Content;

using Quandrel.Runtime;

/// <summary>Lets the runner cheer as long as its screen is there.</summary>
internal sealed class Rejoicing : Component
{
    protected override void OnEnabled() => Cheer(true);

    protected override void OnDisabled() => Cheer(false);

    private static void Cheer(bool isOn)
    {
        foreach (var runner in Scenes.FindAll<TitanDashCharacterVisuals>()) runner._animator.Set(FighterClips.Rejoices, isOn);
    }
}
