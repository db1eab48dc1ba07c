namespace Quandrel.SquadDrop.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// One of the rank and file: swings a spade in the colour of his side, flies head over heels when he is struck, and comes back for more.
/// </summary>
internal sealed class Recruit
{
    /// <summary>A little smaller than those who are sent.</summary>
    private const float Size = .98f;

    private const float SpadeSize = 1.35f, Belly = .75f, FlightHeight = .45f, Tips = 80, LeansBack = -12, HeadToUs = 18, HeadUp = -20,
        TurnsPerSecond = 14, StepsAsidePerSecond = 16, VanishSeconds = .25f;

    private const float HopHeight = 1.2f, HopSeconds = .6f;

    private readonly Animator moves = new(TroopClips.Recruits);
    private readonly SceneObject figure;
    private Vector3 aside;
    private float heading;

    public Recruit(bool isOwn, int number)
    {
        IsOwn = isOwn;
        figure = Dress(isOwn, number);
        figure.FindDeep("Slot.R")!.Add(new SceneObject("Spade", scale: SpadeSize) { Sandpit.Spade.Drawn(isOwn ? Team.Own : Team.Foe) });
        figure.FindDeep("Neck")!.Transform.LocalAngles = new(HeadUp, isOwn ? HeadToUs : -HeadToUs, 0);
        figure.Transform.LocalScale = new(Size);
        figure.Add(moves);
        figure.Add(new Gasping { IsAfraid = () => !moves.IsOn("moving") });
        Object = new("Recruit") { figure, new ContactShade { Radius = .42f * Size, Floor = 0 } };
    }

    public bool IsOwn { get; }

    /// <summary>Somebody has taken his place.</summary>
    public bool IsAway { get; private set; }

    public SceneObject Object { get; }

    public Vector3 Place => Object.Transform.Position;

    /// <summary>In the colours of his side, without a weapon.</summary>
    public static SceneObject Dress(bool isOwn, int number)
    {
        var colour = isOwn ? Team.Own : Team.Foe;
        var figure = PlainFigure.Create(Outfit.Guest(number) with { Shirt = colour, Hair = Hairs.Short }, "Recruit");
        figure.FindDeep("Prop Slot")!.Add(new SceneObject("Hat") { Sandpit.Bandana.Drawn(colour) });
        return figure;
    }

    /// <summary>As large as there is room for all.</summary>
    public void Fit(float size) => Object.Transform.LocalScale = new(size);

    public void Swing() => moves.Trigger(TroopClips.Swing);

    /// <summary>Hops there, and cheers at us.</summary>
    public void Celebrate(Vector3 place, float toUs)
    {
        moves.Set("Thrown", false);
        moves.Set("Sits", false);
        moves.Set("Cheer", true);
        Fit(1);
        Leave(isNeeded: true);
        (figure.Transform.LocalPosition, figure.Transform.LocalAngles) = (Vector3.Zero, new(0, toUs, 0));
        Object.Transform.TweenJump(place, HopHeight, HopSeconds);
    }

    /// <summary>On his feet, at his place or on his way there.</summary>
    public void Stand(Vector3 place, float towards, bool runs)
    {
        moves.Set("Thrown", false);
        moves.Set("Sits", false);
        moves.Set("moving", runs);
        heading += Angles3.Difference(heading, towards) * (1 - MathF.Exp(-TurnsPerSecond * Clock.Delta));
        Object.Transform.Position = place + aside;
        (figure.Transform.LocalPosition, figure.Transform.LocalAngles) = (Vector3.Zero, new(0, heading, 0));
    }

    /// <summary>On his bottom, as he came down: his face to us, and giddy.</summary>
    public void Sit(Vector3 place)
    {
        moves.Set("Thrown", false);
        moves.Set("Sits", true);
        Object.Transform.Position = place + aside;
        (figure.Transform.LocalPosition, figure.Transform.LocalAngles) = (Vector3.Zero, new(0, heading, 0));
    }

    /// <summary>Back through the air, nearly flat, his face to us.</summary>
    /// <param name="done">From 0, when he is struck, to 1, when he comes down.</param>
    public void Fly(Vector3 place, float toUs, float done)
    {
        moves.Set("Thrown", true);
        heading = toUs;
        Object.Transform.Position = place + aside;
        var belly = new Vector3(0, Belly * Size, 0);
        figure.Transform.LocalAngles = new(LeansBack, toUs, (IsOwn ? Tips : -Tips) * MathF.Sin(done * MathF.PI));
        figure.Transform.LocalPosition = belly with { Y = belly.Y + FlightHeight * 4 * done * (1 - done) }
            - Vector3.Transform(belly, figure.Transform.LocalRotation);
    }

    /// <summary>Gives way to somebody, or comes back.</summary>
    public void StepAside(Vector3 way) => aside = aside.Nearing(way, StepsAsidePerSecond);

    /// <summary>At once: time goes slowly when a castle falls, and he would be a dwarf for all of it.</summary>
    public void Vanish()
    {
        IsAway = true;
        figure.Transform.KillTweens();
        Object.SetActive(false);
    }

    /// <summary>Where many fight, nobody needs him.</summary>
    public void Leave(bool isNeeded)
    {
        if (IsAway == !isNeeded) return;
        IsAway = !isNeeded;
        figure.Transform.KillTweens();
        Object.SetActive(true);
        var change = figure.Transform.TweenScale(IsAway ? 0 : Size, VanishSeconds);
        if (IsAway) change.OnComplete(() => Object.SetActive(false));
    }
}
