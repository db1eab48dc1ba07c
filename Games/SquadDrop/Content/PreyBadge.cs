namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;

/// <summary>On the corner of a card: the enemy whom its fighter beats.</summary>
internal sealed class PreyBadge : Component
{
    public required SquadDropUnitCard Card { get; init; }
    public required Army Army { get; init; }
    public required ModelView View { get; init; }

    protected override void OnStarted()
    {
        var prey = Army[Skills.PreyOf(Enum.Parse<Troop>(Card.Unit.Inert.Object.Name))].Create(View.Stage);
        prey.Object.SetLayer(ModelView.UiLayer);
        foreach (var particles in prey.Object.GetAllInChildren<Particles>()) particles.Remove();
        prey.PlayerTeam = false;
        prey.Setup(ui: true);
    }
}
