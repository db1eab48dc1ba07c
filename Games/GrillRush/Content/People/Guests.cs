namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.GrillRush.Customers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>The guests: many faces, one way to move.</summary>
internal static class Guests
{
    private const int Looks = 12;
    private const float Radius = 0.3f;

    private static readonly ParticleStyle Crumbs = new()
    {
        Mesh = Play.Cube, Size = 0.06f, Speed = 1.2f, Spread = 60, Gravity = 6, Life = 0.5f, Radius = 0.08f, Rate = 5,
        Colours = [0xE9A24E, 0x7ED04B, Palette.Yellow],
    };

    private static readonly ParticleStyle
        Smile = Feeling(Diner.Smile), Yum = Feeling(Treasure.Heart);

    public static SceneObject Build()
    {
        var start = new SceneObject("Street", FloorPlan.GuestStart);
        var first = new SceneObject("Doorstep", FloorPlan.FirstGuestStart);
        var bubble = new SceneObject("Bubble", FloorPlan.GuestBubble);
        return new("Guests")
        {
            new CustomerEngine
            {
                _customerTemplates =
                [
                    .. Enumerable.Range(0, Looks).Select(static number => new CustomerEngine.CustomerTemplate(new(() => Guest(number)), 1)),
                ],
                _startingLocation = start.Transform, _firstStartingLocation = first.Transform, _waitingLocation = FloorPlan.LineHead,
                _waitingOffset = FloorPlan.LineStep, _customerRequestBubbleWorldTransform = bubble.Transform,
            },
            start, first, bubble,
        };
    }

    private static SceneObject Guest(int number)
    {
        var figure = Figure.Create(Outfit.Guest(number));
        var animator = new Animator(Moves.Guest, Moves.Hands);
        figure.Add(animator);
        figure.Add(new FeetPace { Moving = "isMoving" });
        figure.Add(new OnStool { Animator = animator });
        var eating = new SceneObject("Crumbs", position: new(0, 0.95f, 0.35f), active: false) { new Particles { Style = Crumbs, IsEmitting = true } };
        figure.Add(eating);
        var (smile, yum) = (new Particles { Style = Smile }, new Particles { Style = Yum });
        return new("Guest")
        {
            new WalkAgent { Radius = Radius, Priority = 40 },
            new CapsuleCollider { IsTrigger = true, Radius = Radius, Height = 1.5f, Centre = new(0, 0.75f, 0) },
            new SceneObject("Stance")
            {
                new PlaysToUs { Profile = 42, MostAside = 50, MostHead = 76 },
                new GivesView { Most = .5f, IsFixed = () => animator.IsOn("isSitting") }, new EyesBurgers { Moves = animator },
                figure,
            },
            new CustomerAnimationBehaviour
            {
                Animator = animator, CarriedItemTransform = figure.Find("Rig/Load")!.Transform, EatingParticles = eating,
                EmojiSmile = smile, EmojiYum = yum,
            },
            new ElbowRoom { Moves = animator }, new TableTalk { Feelings = [smile, yum], Crumbs = eating }, new ContactShade { Radius = 0.42f },
            new SceneObject("Smile", position: new(0, 1.75f, 0)) { smile }, new SceneObject("Yum", position: new(0, 1.75f, 0)) { yum },
        };
    }

    /// <summary>One of them rises slowly over the head.</summary>
    private static ParticleStyle Feeling(MeshRecipe mesh) => new()
    {
        Mesh = mesh, Size = 0.75f, SizeSpread = 0.1f, Speed = 0.55f, Spread = 8, Gravity = 0, Life = 1.7f, Radius = 0.05f, Spin = 0, Glow = 0.35f,
        Colours = [Palette.Harm],
    };
}
