namespace Quandrel.SplashChute.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Two who hang below wings of their own under the player and cheer him on, so low over the sea that he sees nothing else. Higher up, or
/// over the chute, they would hide where he flies.
/// </summary>
internal sealed class Wingmates : Component
{
    private const float Pace = 6, Joins = 6, Lowest = 1.5f, Highest = 24, Clear = 24;

    /// <summary>Degrees by which we look down on each, from behind: so his face is seen below his wing.</summary>
    private const float FromAbove = 22;

    /// <summary>Aside, up and ahead of him, while the chute is on his right. The first one is near enough for a good face.</summary>
    private static readonly (Vector3 Place, Rgba Wing, int Who)[] Mates =
        [(new(-2.6f, -8.2f, 6), Palette.Violet, 4), (new(-5.7f, -9.6f, 20), Palette.Mint, 7)];

    private readonly SceneObject[] mates = new SceneObject[Mates.Length];
    private float share, heading, side;

    public required Slider Racer { get; init; }
    public required GlidingCamera Eye { get; init; }

    protected override void OnCreated()
    {
        for (int i = 0; i < mates.Length; i++)
        {
            var mate = Mates[i];
            var flier = i == 0 ? Figure.Create(Outfit.Guest(mate.Who), "Flier") : PlainFigure.Create(Outfit.Guest(mate.Who), "Flier");
            flier.Add(new ClipPlayer(FigureClips.Fly) { PlaysAtOnce = true });
            Object.Add(mates[i] = new("Wingmate", scale: RacerParts.Size, active: false)
            {
                new GlancesBack { LiesFlat = static () => true, Away = float.PositiveInfinity }, flier,
                new SceneObject("Wing", new Transform { LocalPosition = RacerParts.WingPlace, LocalScale = RacerParts.OwnWing })
                {
                    WaterPark.HangGlider.Drawn(mate.Wing),
                },
            });
        }
    }

    protected override void OnLateUpdate()
    {
        share = share.Nearing(IsOverBareSea() ? 1 : 0, Joins);
        bool isSeen = Racer.IsFlying && share > .03f;
        if (isSeen)
        {
            bool begins = !mates[0].ActiveSelf;
            float now = Angles3.From(Angles3.Look(Stage.Current.Camera.Forward with { Y = 0 })).Y;
            heading = begins ? now : heading + Angles3.Difference(heading, now) * Clock.Share(Pace);
            float free = Eye.IsChuteRight ? 1 : -1;
            side = begins ? free : side.Nearing(free, Pace);
        }

        for (int i = 0; i < mates.Length; i++)
        {
            mates[i].SetActive(isSeen);
            if (!isSeen) continue;
            var offset = Mates[i].Place * new Vector3(side, 1, 1);
            float time = Clock.Time * 1.3f + i * 2;
            offset += new Vector3(.3f * MathF.Sin(time), .25f * MathF.Sin(time * 1.4f), 0);
            var there = Racer.CharacterWorldPosition + Vector3.Transform(offset, Angles3.ToRotation(0, heading, 0));
            mates[i].Transform.Position = there with { Y = MathF.Max(there.Y, Lowest) };
            mates[i].Transform.LocalScale = new(share * RacerParts.Size);
            var seen = mates[i].Transform.Position - Stage.Current.Camera.Position;
            mates[i].Transform.Rotation = Angles3.Look(seen) * Angles3.ToRotation(-FromAbove, 0, -7 * MathF.Cos(time));
        }
    }

    private bool IsOverBareSea()
    {
        var follower = Racer._follower;
        return Racer.IsFlying && Racer.CharacterWorldPosition.Y < Highest
            && Vector3.Distance(Racer.CharacterWorldPosition, follower.Spline!.At((float)follower.Percent).Position) > Clear;
    }
}
