/*
 * Measures what the camera shows of a crowded raft, and compares the heads of its crew. The
 * picture tests launch a raft in a Sea, let Follow point the game's camera at it and wait, and
 * then turn world positions into screen positions with Seen. Sizes are compared relative to the
 * picture, so they do not hang on its resolution.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using System.Numerics;
using Quandrel.BargeBrawl;
using Quandrel.Runtime;
using Xunit;

public sealed class PictureTests : IDisposable
{
    private readonly Sea sea = new();

    public void Dispose() => sea.Dispose();

    /// <summary>Once a full raft was one heap of heads.</summary>
    [Fact]
    public void Nobody_aboard_hides_the_face_of_another()
    {
        var raft = Follow(sea.Launch(0, 0, 9, people: [1, 0, 2, 3, 4, 5, 6, 7, 8], isPlayer: true));
        Vector2[] faces = [.. raft.Pieces.Select(static piece => Seen(piece.Object.FindDeep("Head")!.Transform.Position))];
        // The width on the screen of one world unit at the origin, by which the distances between
        // faces are divided.
        float unit = Vector2.Distance(Seen(Vector3.Zero), Seen(Vector3.UnitX));
        for (int i = 0; i < faces.Length; i++)
            for (int j = 0; j < i; j++) Assert.InRange(Vector2.Distance(faces[i], faces[j]) / unit, .55f, float.MaxValue);
    }

    /// <summary>Once half a crew were twins.</summary>
    [Fact]
    public void Everybody_aboard_has_another_head()
    {
        var raft = sea.Launch(0, 0, 9, people: [1, 0, 2, 3], isPlayer: true);
        // Four are aboard already, so five more fill the nine pieces and each piece has a hat and
        // hair to compare.
        for (int i = 0; i < 5; i++) sea.Collect(raft, ResourceType.Character, 1);
        sea.Wait(2);
        Assert.Equal(9, raft.Pieces.Select(static piece => (Worn(piece, "Hat"), Worn(piece, "Hair"))).Distinct().Count());

        static Mesh? Worn(RaftPiece piece, string what) => piece.Object.FindDeep(what)!.Require<MeshRenderer>().Mesh;
    }

    /// <summary>Once it was cut off beside a stranger, since the picture is narrower at its foot.</summary>
    [Theory]
    [InlineData(-4.5f)]
    [InlineData(4.5f)]
    public void All_of_the_raft_is_in_the_picture_beside_a_stranger(float x)
    {
        sea.Launch(x, 6.5f, 7, [3], [1, 0]);
        var raft = Follow(sea.Launch(0, 0, 9, people: [1, 0], isPlayer: true));
        foreach (var piece in raft.Pieces)
        {
            var middle = piece.Transform.Position;
            // Half a unit to the left and to the right of the middle, as the sides are what gets
            // cut off.
            Assert.InRange(Seen(middle - Vector3.UnitX / 2).X / GameView.Width, 0, 1);
            Assert.InRange(Seen(middle + Vector3.UnitX / 2).X / GameView.Width, 0, 1);
        }
    }

    private RaftBehaviour Follow(RaftBehaviour raft)
    {
        var engine = Scenes.Find<RaftEngine>()!;
        engine._followCamera.FollowOffset = engine._defaultCameraDistance;
        raft.AttachToCameraAsFollowTarget(engine._followCamera);
        // The camera needs time to reach the raft; positions read earlier would belong to another
        // view.
        sea.Wait(4);
        return raft;
    }

    private static Vector2 Seen(Vector3 place)
    {
        var seen = OutputCamera.Main!.WorldToScreen(place);
        return new(seen.X, seen.Y);
    }
}
