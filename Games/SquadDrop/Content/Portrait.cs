namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;

/// <summary>A fighter as a small model on a screen.</summary>
internal sealed class Portrait : Component
{
    public required Army Army { get; init; }
    public required Troop Troop { get; init; }
    public required ModelView View { get; init; }

    /// <summary>One of the player's people, and not an enemy.</summary>
    public bool IsOwn { get; init; }

    public static void Show(Army army, Troop troop, ModelView view, bool isOwn = false)
    {
        var fighter = army[troop].Create(view.Stage);
        fighter.Object.SetLayer(ModelView.UiLayer);
        foreach (var particles in fighter.Object.GetAllInChildren<Particles>()) particles.Remove();
        fighter.PlayerTeam = isOwn;
        fighter.Setup(ui: true);
    }

    protected override void OnStarted() => Show(Army, Troop, View, IsOwn);
}
