namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets the crowns of trees, and all else that stands between the camera and the hero, grow pale for as long as it does.</summary>
public sealed class Lookout : Component
{
    private Vanishing gone = new();
    private Transform? hero;

    /// <summary>Where each of them stands, with what is drawn of it.</summary>
    public required (Transform Place, List<MeshRenderer> Look)[] Hiding { get; set; }

    /// <summary>How far beside the hero, and how far before him, things hide him, while he is as large as he came.</summary>
    public float Aside { get; set; } = 1.15f;

    public float Before { get; init; } = 2.5f;

    /// <summary>How much farther beside him for each unit before him: what stands nearer to us fills the corners of the picture.</summary>
    public float Widening { get; init; }

    /// <summary>How much farther before him things hide him for each unit that they stand higher: towers do when one looks from low down.</summary>
    public float PerHeight { get; init; }

    /// <summary>From here on they hide him. Below zero: also when he stands before their trunks, in wide crowns.</summary>
    public float Nearest { get; init; } = .15f;

    /// <summary>Nothing of them is left: for a picture in which nobody walks.</summary>
    public bool TakesAway { get; init; }

    /// <summary>For as long as he has to be seen; none: always.</summary>
    public Func<bool>? IsWanted { get; init; }

    protected override void OnStarted()
    {
        hero = Scenes.FindTagged("Player")?.Transform;
        if (TakesAway) gone = new() { Pale = 0 };
    }

    protected override void OnLateUpdate()
    {
        gone.Update();
        if (hero == null || IsWanted?.Invoke() == false) return;
        var at = hero.Position;
        float size = MathF.Max(hero.LocalScale.X, 1);
        var view = Vector3.Normalize(Stage.Current.Camera.Forward with { Y = 0 });
        foreach (var (place, look) in Hiding)
        {
            var way = at - place.Position;
            float before = way.X * view.X + way.Z * view.Z, aside = MathF.Abs(way.X * view.Z - way.Z * view.X);
            if (aside < Aside * size + Widening * MathF.Max(before, 0) && before > Nearest && before < Before * size + place.Position.Y * PerHeight)
                gone.Hide(look);
        }
    }

    protected override void OnDisabled() => gone.ShowAll();
}
