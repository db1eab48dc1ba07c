namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A round dance in a bent world. Everybody's name follows them over the screen, and waits at its edge while they are out of sight.</summary>
public sealed class CompanyContent : Content
{
    public const string Key = "Showroom/Company";

    private const float Round = 2.7f, SecondsARound = 14;

    private static readonly MeshRecipe Floor = new("Company Floor", 3000, static () => Kit.Sheet(60, 60, 30, 30).Paint(Palette.MintLight));

    private static readonly string[] Names = ["Ada", "Bo", "Cleo", "Dov", "Emi"];

    public override void Register() => Assets.RegisterScene(Key, Build);

    private static IEnumerable<SceneObject> Build()
    {
        yield return new SceneObject("Camera", new Vector3(0, 6.5f, -14), new(24, 0, 0)) { new OutputCamera { FieldOfView = 28 } };
        yield return new SceneObject("Air") { new Mood(), new CurveOffset { m_curveValues = new(-6, -6) } };
        yield return new SceneObject("Floor") { Floor.Drawn() };

        var tags = new SceneObject("Tags", Canvas.NewRect()) { new Canvas() };
        for (int i = 0; i < Names.Length; i++)
        {
            var dancer = Figure.Create(Outfit.Guest(i), Names[i]);
            dancer.Transform.LocalPosition = new(-Round, 0, 0);
            dancer.Add(new ClipPlayer(FigureClips.Walk) { PlaysAtOnce = true });
            dancer.Add(new ContactShade { Radius = .42f });
            yield return new SceneObject("Place", Vector3.Zero, new(0, i * 360f / Names.Length, 0)) { new Turning { Seconds = SecondsARound }, dancer };

            var tag = Widgets.Tag(RectTransform.At(Anchor.Centre, new(.5f, 0), 0, 0, 170, 66), Names[i], Theme.Go);
            tag.Add(new StickTo { Target = dancer.Transform, Offset = new(0, Figure.Height + .1f, 0), KeptFromEdge = 90 });
            tags.Add(tag);
        }

        yield return tags;
    }

    private sealed class Turning : Component
    {
        public required float Seconds { get; init; }

        protected override void OnUpdate() => Transform.LocalAngles += new Vector3(0, Clock.Delta * 360 / Seconds, 0);
    }
}
