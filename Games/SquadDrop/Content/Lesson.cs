/*
 * Writes a hint on the end screen as soon as it is enabled, from the units that are on the field
 * at that moment.
 */
namespace Quandrel.SquadDrop.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>Tells whoever was overrun which of his cards beats those who stand in his castle now.</summary>
internal sealed class Lesson : Component
{
    public required SquadDropEngine Engine { get; init; }
    public required Battle Battle { get; init; }

    protected override void OnEnabled()
    {
        // Each of these units' objects must bear the name of its Troop, or Enum.Parse throws.
        var foes = Engine.Units.Where(static unit => !unit.PlayerTeam && !unit.IsRooted).Select(static unit => Enum.Parse<Troop>(unit.Object.Name));
        foreach (var kind in foes.GroupBy(static foe => foe).OrderByDescending(static kind => kind.Count()))
            foreach (var card in Battle.Cards)
            {
                // The commonest foe comes first; if no card beats it, the next kind is tried.
                // Without any match the screen keeps its text.
                if (!Skills.PreyOf(card).Contains(kind.Key)) continue;
                Get<EndScreen>()!._messageText.Text = $"{Skills.NameOf(card)}s beat {Skills.ManyOf(kind.Key)}!";
                return;
            }
    }
}
