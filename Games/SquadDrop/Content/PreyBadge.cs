namespace Quandrel.SquadDrop.Content;

using Quandrel.Runtime;

/// <summary>On the corner of a card: the enemy whom its fighter beats.</summary>
internal sealed class PreyBadge : Component
{
    public required SquadDropUnitCard Card { get; init; }
    public required Army Army { get; init; }
    public required ModelView View { get; init; }

    protected override void OnStarted() => Portrait.Show(Army, Skills.PreyOf(Enum.Parse<Troop>(Card.Unit.Inert.Object.Name)), View);
}
