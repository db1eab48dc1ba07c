namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;

/// <summary>An enemy as a small model on a screen.</summary>
internal sealed class Portrait : Component
{
    public required Army Army { get; init; }
    public required Troop Troop { get; init; }
    public required ModelView View { get; init; }

    public static void Show(Army army, Troop troop, ModelView view)
    {
        var enemy = army[troop].Create(view.Stage);
        enemy.Object.SetLayer(ModelView.UiLayer);
        foreach (var particles in enemy.Object.GetAllInChildren<Particles>()) particles.Remove();
        enemy.PlayerTeam = false;
        enemy.Setup(ui: true);
    }

    protected override void OnStarted() => Show(Army, Troop, View);
}
