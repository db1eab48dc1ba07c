namespace Quandrel.GrillRush.Content;

using Quandrel.Runtime;

/// <summary>The likeness of what is for sale is gone while the player stands before it to pay: nothing but its edges would be seen.</summary>
internal sealed class HiddenByPayer : Component
{
    private const float PerSecond = 14, Near = 1.1f;

    private Transform? hero;

    protected override void OnStarted() => hero = Scenes.FindTagged("Player")?.Transform;

    protected override void OnUpdate()
    {
        if (hero == null) return;
        bool isHidden = ((hero.Position - Transform.Position) with { Y = 0 }).Length() < Near;
        Transform.LocalScale = new(Transform.LocalScale.X.Nearing(isHidden ? 0 : 1, PerSecond));
    }
}
