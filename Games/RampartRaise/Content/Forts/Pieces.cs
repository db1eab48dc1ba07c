namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>What forts are built of.</summary>
public static class Pieces
{
    public const float Size = 1.15f;

    private const float Reach = .55f, Slant = 9;

    /// <param name="isReady">It can be taken at once.</param>
    public static SceneObject Build(Land land, Vector3 place, bool isReady = true)
    {
        var model = new SceneObject("Model", scale: Size)
        {
            new SceneObject("Look") { FortParts.Brick.Drawn() }, new ContactShade { Radius = .34f, Floor = 0 },
        };
        var rotator = new SceneObject("Rotator", angles: new(0, Dice.Range(-Slant, Slant), 0)) { model };
        return new("Piece", place, layer: Layers.Blocks)
        {
            new Liftable { ConstructionPart = true, ReadyToLift = isReady, Model = model.Transform, ModelRotator = rotator.Transform },
            new SphereCollider { IsTrigger = true, Radius = Reach, Centre = new(0, .15f, 0), Meets = Layers.Mask(Layers.Player) },
            new BoxCollider { Size = new(.48f, .23f, .32f), Centre = new(0, .115f, 0), Meets = Layers.Mask(Layers.Ground) },
            new Body { IsKinematic = true }, new Ashore { Land = land }, rotator,
        };
    }
}

/// <summary>
/// The sea brings pieces once few are left, every other one to the shore of whoever has built least: a battle is never stuck, and who has lost
/// all can come back. The player's own shore is not forgotten either, for his rivals are quick to fetch what lies elsewhere. Nobody gets them thrown
/// at his feet.
/// </summary>
public sealed class Tide : Component
{
    private const float Between = 2.1f, HopSeconds = .5f, WaterLevel = -.38f;

    /// <summary>They are seen only as they come ashore: nobody can take what still drifts, and some ran to the fence for it.</summary>
    private const float UnseenSeconds = 1.4f, DriftSeconds = .8f, From = 1.6f;

    private const float Near = 3;
    private const int Tries = 20;

    private float _rest = 6;
    private int _count;

    public required Battlefield Field { get; init; }
    public required RampartRaiseEngine Engine { get; init; }

    protected override void OnUpdate()
    {
        _rest -= Clock.Delta;
        if (_rest > 0 || Engine.HasEnded || Engine.LevelLiftables.Count >= Field.Enough) return;
        _rest = Between;
        int shore = ++_count % 2 == 0 ? FindPoorest() : _count / 2 % 2 == 0 ? Sides.Player : _count / 4 % Field.Quarries.Length;
        var place = Field.Draw(shore);
        for (int i = 0; i < Tries && Engine.RampartRaiseCharacters.Exists(one => IsNear(one, place)); i++) place = Field.Draw(shore);
        foreach (var beside in Battlefield.HeapAt(place)) Bring(beside);
    }

    private static bool IsNear(RampartRaiseCharacter character, Vector2 place) =>
        Vector2.Distance(new(character.Transform.Position.X, character.Transform.Position.Z), place) < Near;

    /// <summary>The quarries of the homes come in the order of their sides.</summary>
    private int FindPoorest()
    {
        var (poorest, least) = (0, int.MaxValue);
        foreach (var character in Engine.RampartRaiseCharacters)
        {
            if (!character.Alive) continue;
            int blocks = 0;
            foreach (var fort in Engine.LevelForts)
                if (fort.Id == character.Id) blocks += fort.Blocks.Count;
            if (blocks < least) (poorest, least) = (character.Id, blocks);
        }

        return poorest;
    }

    private void Bring(Vector2 to)
    {
        var shore = to;
        var away = Vector2.Normalize(to - Field.Free + new Vector2(.01f));
        while (Field.Land.DistanceTo(shore) < .3f) shore += away * .3f;
        var sea = shore + away * From;
        var flotsam = new SceneObject("Flotsam", new Vector3(sea.X, WaterLevel, sea.Y), scale: Pieces.Size, active: false)
        {
            FortParts.Brick.Drawn(),
        };
        Object.Scene!.Add(flotsam);
        var place = flotsam.Transform;
        Tweens.Sequence().Wait(UnseenSeconds).Call(() => flotsam.SetActive(true))
            .Append(place.TweenMove(new(shore.X, WaterLevel, shore.Y), DriftSeconds).Ease(Ease.OutSine))
            .Append(place.TweenJump(new(to.X, 0, to.Y), 1.2f, HopSeconds)).Call(() =>
            {
                flotsam.Destroy();
                var piece = Pieces.Build(Field.Land, new(to.X, 0, to.Y));
                Object.Scene!.Add(piece);
                Engine.LevelLiftables.Add(piece.Require<Liftable>());
            }).For(place);
    }
}
