namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>
/// Above a card: the enemies whom its fighter beats, one below the other. In the first battles it swells while just they gather behind their gate;
/// later the player has to see that for himself.
/// </summary>
internal sealed class PreyBadge : Component
{
    public required SquadDropUnitCard Card { get; init; }
    public required Label Prey { get; init; }
    public required Label Name { get; init; }

    private const int Lessons = 2;
    private const float Line = 38;
    private const float Swollen = .07f, PerSecond = 2, Pace = 10;

    private Troop[] prey = [];
    private Marshal marshal = null!;
    private float swelling;

    protected override void OnStarted()
    {
        var troop = Enum.Parse<Troop>(Card.Unit.Inert.Object.Name);
        marshal = Scenes.Find<Marshal>()!;
        prey = Skills.PreyOf(troop);
        Name.Text = Skills.NameOf(troop);
        Prey.Text = string.Join('\n', prey.Select(Skills.ManyOf));
        float more = (prey.Length - 1) * Line;
        var (tab, names) = ((RectTransform)Transform, (RectTransform)Prey.Transform);
        tab.AnchoredPosition += new Vector2(0, more / 2);
        tab.SizeDelta += new Vector2(0, more);
        names.SizeDelta += new Vector2(0, more);
        Enabled = PrototypeMainBehaviour.Instance.Level <= Lessons;
    }

    protected override void OnUpdate()
    {
        swelling = swelling.Nearing(marshal.Coming is { } wave && prey.Contains(wave.Troop) ? 1 : 0, Pace);
        Transform.LocalScale = new(1 + Swollen * swelling * (1 + MathF.Sin(Clock.Time * PerSecond * MathF.Tau)));
    }
}
