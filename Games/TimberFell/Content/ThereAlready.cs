namespace Quandrel.TimberFell.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Takes the arrow over a place away from whoever has come there: it would hang before his face.</summary>
internal sealed class ThereAlready : Component
{
    private const float Near = 2.5f, PerSecond = 12;

    private Transform? hero;
    private float shown = 1;

    /// <summary>From the place of the arrow to where one stands.</summary>
    public required Transform Place { get; init; }

    protected override void OnStarted() => hero = Scenes.FindTagged("Player")?.Transform;

    protected override void OnUpdate()
    {
        if (hero == null) return;
        shown = shown.Nearing(Vector3.Distance(hero.Position, Place.Position) < Near ? 0 : 1, PerSecond);
        Transform.LocalScale = new(shown);
    }
}
