namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// Three who hang below wings of their own under the player and cheer him on, as long as there is nothing but the sea under him. They turn off
/// when he comes down in the chute, or they would hide where.
/// </summary>
internal sealed class Wingmates : Component
{
    private const float Pace = 6, Joins = 4, Size = 1.05f, Lowest = 1.5f, Away = 7, LeansBack = -30, Clear = 26;

    /// <summary>Behind him as we see him, or it would hide his face.</summary>
    private static readonly Vector3 Wing = new(0, 1.5f, 1.3f), WingAngles = new(-48, 0, 0);

    /// <summary>
    /// Aside, up and ahead of him; degrees by which each is turned to him, and what he does. The first one is near enough for a good face.
    /// </summary>
    private static readonly (Vector3 Place, float Turn, Clip Does, Rgba Wing, int Who)[] Mates =
    [
        (new(-1.6f, -7.2f, 4.6f), -24, FigureClips.Slide, Palette.Violet, 4), (new(6.1f, -10.6f, 19), 30, FigureClips.Cheer, Palette.Mint, 7),
        (new(3.3f, -12.4f, 14), 16, FigureClips.CallForHelp, Palette.Yellow, 11),
    ];

    private readonly SceneObject[] mates = new SceneObject[Mates.Length];
    private float share, heading;
    private Vector3 place;

    public required Slider Racer { get; init; }
    public required LandingMark Landing { get; init; }

    protected override void OnCreated()
    {
        for (int i = 0; i < mates.Length; i++)
        {
            var mate = Mates[i];
            var flier = i == 0 ? Figure.Create(Outfit.Guest(mate.Who), "Flier") : PlainFigure.Create(Outfit.Guest(mate.Who), "Flier");
            (flier.Transform.LocalScale, flier.Transform.LocalAngles) = (new(RacerParts.Size), new(LeansBack, 180 + mate.Turn, 0));
            flier.Add(new ClipPlayer(mate.Does) { PlaysAtOnce = true });
            Object.Add(mates[i] = new("Wingmate", scale: Size, active: false)
            {
                flier, new SceneObject("Wing", Wing, WingAngles) { WaterPark.HangGlider.Drawn(mate.Wing) },
            });
        }
    }

    protected override void OnLateUpdate()
    {
        bool lands = Landing.IsFound && Vector3.Distance(Landing.Mark.Position, Racer.CharacterWorldPosition) < Clear;
        bool comes = Racer.IsFlying && !lands;
        share = share.Nearing(comes ? 1 : 0, Joins);
        bool isSeen = Racer.IsFlying && share > .03f;
        if (isSeen)
        {
            bool begins = !mates[0].ActiveSelf;
            float now = Angles3.From(Angles3.Look(Stage.Current.Camera.Forward with { Y = 0 })).Y;
            heading = begins ? now : heading + Angles3.Difference(heading, now) * Clock.Share(Pace);
            place = Racer.CharacterWorldPosition;
        }

        for (int i = 0; i < mates.Length; i++)
        {
            mates[i].SetActive(isSeen);
            if (!isSeen) continue;
            var offset = Mates[i].Place;
            float time = Clock.Time * 1.3f + i * 2;
            offset += new Vector3(MathF.Sign(offset.X) * Away * (1 - share) + .3f * MathF.Sin(time), .25f * MathF.Sin(time * 1.4f), 0);
            var there = place + Vector3.Transform(offset, Angles3.ToRotation(0, heading, 0));
            mates[i].Transform.Position = there with { Y = MathF.Max(there.Y, Lowest) };
            mates[i].Transform.Rotation = Angles3.ToRotation(0, heading, -7 * MathF.Cos(time));
        }
    }
}
