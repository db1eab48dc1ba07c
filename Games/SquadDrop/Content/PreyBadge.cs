namespace Quandrel.SquadDrop.Content;

using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>
/// Above a card: the enemy whom its fighter beats in this battle. In the first ones it swells while just that enemy gathers behind his gate; later
/// the player has to see that for himself.
/// </summary>
internal sealed class PreyBadge : Component
{
    public required SquadDropUnitCard Card { get; init; }
    public required Label Prey { get; init; }
    public required Label Name { get; init; }

    private const int Lessons = 2;
    private const float Swollen = .07f, PerSecond = 2, Pace = 10;

    private Troop prey;
    private Marshal marshal = null!;
    private float swelling;

    protected override void OnStarted()
    {
        var troop = Enum.Parse<Troop>(Card.Unit.Inert.Object.Name);
        marshal = Scenes.Find<Marshal>()!;
        prey = marshal.Battle.PreyOf(troop);
        Name.Text = Skills.NameOf(troop);
        Prey.Text = Skills.ManyOf(prey);
        Enabled = PrototypeMainBehaviour.Instance.Level <= Lessons;
    }

    protected override void OnUpdate()
    {
        swelling = swelling.Nearing(marshal.Coming?.Troop == prey ? 1 : 0, Pace);
        Transform.LocalScale = new(1 + Swollen * swelling * (1 + MathF.Sin(Clock.Time * PerSecond * MathF.Tau)));
    }
}
