namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;

/// <summary>Small people in pointed caps who come out when everybody sleeps.</summary>
public static class Crowd
{
    public const float Size = .68f, Speed = 2.8f;

    /// <summary>Caps are broader than those who walk below them.</summary>
    private const float Elbows = .4f;

    /// <summary>So near they come to whom they follow.</summary>
    private const float Company = 1.5f;

    /// <summary>A face is worth more than its cap.</summary>
    private const float CapSize = .9f, OverHair = 1.1f;

    private static readonly Vector3 PushedBack = new(-14, 0, 0);

    /// <summary>We see them from above, and would see more of their caps than of them.</summary>
    private static readonly Vector3 LooksUp = new(-15, 0, 0);

    /// <summary>How high its middle is.</summary>
    public const float LeadersHead = Art.Figure.Hip + Art.Figure.Neck + Art.Figure.HeadMiddle;

    private const float LeaderSpeed = 3.2f;

    private static readonly Rgba[] Caps = [0xFF5B45, 0x4C9DF2, 0xFF9A3D, 0x9A6CF0, 0xF5559A], Shirts = [0x3FA9F5, 0xFFB84A, 0x4FC9C0, 0xFF7F8E];

    /// <summary>Both arms up, at the edge of something heavy.</summary>
    public static readonly Clip Hold = new Clip("Hold Overhead", .5f, loops: true)
        .Turn("Arm.R", [(0, new(-158, 0, 12)), (.5f, new(-166, 0, 8)), (1, new(-158, 0, 12))])
        .Turn("Arm.L", [(0, new(-158, 0, -12)), (.5f, new(-166, 0, -8)), (1, new(-158, 0, -12))]);

    private static readonly StateTable Body = FigureMoves.Gaits().AddTriggered("Cheer", FigureClips.Cheer)
        .AddTriggered("Jump", FigureClips.Jump, next: "Idle")
        .Go("Cheer", "Idle", When.On("moving")).Go("Cheer", "Idle", When.On("Carrying"));

    private static readonly StateTable Arms = new StateTable().Add("Free").Add("Hold", Hold)
        .Go("Free", "Hold", When.On("Carrying")).Go("Hold", "Free", When.Off("Carrying"));

    /// <summary>Whoever leads holds up a flag, so high that it is seen over all caps.</summary>
    private const float Raised = 118, Waves = 7, FlagSize = .62f;
    private static readonly Vector3 Hand = new(0, -.28f, 0), Corner = new(-1.55f, 0, -4.9f);

    private static readonly StateTable GuidesRight = Waving("Arm.R", Raised), GuidesLeft = Waving("Arm.L", -Raised);

    /// <summary>No two neighbours look alike.</summary>
    public static readonly Template<Follower> Template = new(static () => Build(Dice.Next(60)));

    /// <summary>Below the only yellow cap, with a flag.</summary>
    private static SceneObject PlayersFigure(string arm, float raised)
    {
        var figure = Art.Figure.Create(Outfit.Player with { Hat = null });
        figure.FindDeep(arm)!.Add(new SceneObject("Flag", Hand, new(0, 0, -raised), FlagSize) { Play.Flag.Drawn(Palette.Yellow) });
        figure.FindDeep("Neck")!.Transform.LocalAngles = LooksUp;
        figure.FindDeep("Prop Slot")!.Add(new SceneObject("Cap", Vector3.Zero, PushedBack, OverHair) { Desk.LeadersCap.Drawn() });
        return figure;
    }

    private static StateTable Waving(string arm, float raised) => new StateTable().Add("Guide", new Clip("Guide", 1.1f, loops: true)
        .Turn(arm, [(0, new(0, 0, raised - Waves)), (.5f, new(0, 0, raised + Waves)), (1, new(0, 0, raised - Waves))])
        .Scale(arm, [(0, new Vector3(1.1f, 1.6f, 1.1f)), (1, new(1.1f, 1.6f, 1.1f))]));

    public static SceneObject Figure(int number)
    {
        var outfit = Outfit.Guest(number) with
        {
            HairColour = Palette.Hairs[number % 2], Shirt = Shirts[number % Shirts.Length], Trousers = 0x4A4668,
        };
        var figure = PlainFigure.Create(outfit, "Figure");
        figure.FindDeep("Neck")!.Transform.LocalAngles = LooksUp;
        var slot = figure.FindDeep("Prop Slot")!;
        slot.Add(new SceneObject("Cap", Vector3.Zero, PushedBack, CapSize) { Desk.PointedCap.Drawn(Caps[number % Caps.Length]) });
        if (number % 3 == 0) slot.Add(new SceneObject("Beard") { Desk.Beard.Airy() });
        return figure;
    }

    /// <summary>The one whom all follow: the player himself, below the only yellow cap.</summary>
    public static SceneObject Leader(Vector3 place)
    {
        const float size = 1.3f;
        var (figure, animator) = (PlayersFigure("Arm.R", Raised), new Animator(Body, GuidesRight));
        figure.Add(animator);
        figure.Add(new FeetPace());
        var leader = OlderPlayer.Build(place);
        var body = leader.Require<CapsuleCollider>();
        (body.Radius, body.Height, body.Centre) = (.28f, 1.1f, new(0, .549f, 0));
        (leader.Require<PlayerController>().animator, leader.Require<PlayerController>().moveSpeed) = (animator, LeaderSpeed);
        leader.Add(new SceneObject("Skin", scale: size) { new SoftTurn(), figure });
        leader.Add(new ContactShade { Radius = .36f });
        return leader;
    }

    /// <summary>The player where he only points at things: he stands in the front corner of the desk, and is glad of all that is shredded.</summary>
    public static SceneObject Onlooker(Collector shredder)
    {
        var (figure, animator) = (PlayersFigure("Arm.L", -Raised), new Animator(Body, GuidesLeft));
        figure.Add(animator);
        shredder.Deposited += () => animator.Trigger("Jump");
        return new("Onlooker", Corner, new(0, 150, 0), 1.22f) { figure, new ContactShade { Radius = .36f } };
    }

    /// <summary>Whether he stands there, or would be hidden by who does.</summary>
    public static bool IsOnlookers(float x, float z) => x < Corner.X + 1.1f && z < Corner.Z + .95f;

    public static SceneObject Build(int number, Vector3 place = default)
    {
        var (figure, animator) = (Figure(number), new Animator(Body, Arms));
        figure.Transform.LocalScale = new(Size);
        figure.Add(animator);
        figure.Add(new FeetPace());
        var agent = new WalkAgent { Speed = Speed, Radius = Elbows, MakesRoom = true, StoppingDistance = Company };
        var follower = new Follower { _agent = agent, _animator = animator, _defaultStoppingDistance = Company };
        return new("Follower", place, new(0, 130 + number * 37 % 100, 0))
        {
            follower, agent, new CheersOn { Who = follower }, figure, new ContactShade { Radius = .28f },
        };
    }
}
