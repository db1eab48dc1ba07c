/*
 * Exercises a raft's whole life: how it grows, what it collects, how it loses cannons, pieces and
 * people, and how it moves against land and other rafts. Sea launches the rafts, drops resources
 * and strikes pieces, and At finds a piece by its coordinates. Pieces are filled in the order that
 * the first test fixes, so a seat number given to Launch means a certain place: 0 is 0,0, then
 * come 0,-1, 0,1, -1,0 and 1,0.
 */
namespace Quandrel.Tests.Games.BargeBrawl;

using System.Numerics;
using Quandrel.BargeBrawl;
using Quandrel.BargeBrawl.Content;
using Quandrel.Runtime;
using Quandrel.Utils;
using Xunit;

public sealed class RaftTests : IDisposable
{
    private readonly Sea sea = new();

    public void Dispose() => sea.Dispose();

    [Fact]
    public void Rafts_grow_in_rings_from_the_middle_of_each_side_and_leave_no_gap()
    {
        var places = RaftLayoutHelper.GetRaftLayoutPositions(6).Take(13 * 13).ToList();
        Assert.Equal(
            "0,0 0,-1 0,1 -1,0 1,0 -1,-1 1,-1 1,1 -1,1 0,-2 0,2 -2,0 2,0 -1,-2 1,2 -2,1 2,-1 1,-2 -1,2 -2,-1 2,1 -2,-2 2,2 -2,2 2,-2",
            string.Join(' ', places.Take(25).Select(static place => $"{place.X},{place.Y}")));
        // The square from -6 to 6 has 13 * 13 = 169 places. That many different ones inside it
        // among the first 169 means that the square is full before the next ring begins.
        Assert.Equal(13 * 13, places.Distinct().Count(static place => Math.Max(Math.Abs(place.X), Math.Abs(place.Y)) <= 6));
    }

    [Fact]
    public void Five_logs_become_a_piece_and_the_frame_moves_along_when_it_loses_its_neighbour()
    {
        var raft = sea.Launch(0, 0, 5, isPlayer: true);
        // Five logs finish the piece at -1,-1 and the sixth lies on the next frame, at 1,-1. The
        // size is still 5 right afterwards, since the piece joins the raft only after some time.
        sea.Collect(raft, ResourceType.Wood, 6);
        Assert.Equal(5, raft.CurrentSize);
        sea.Wait(.8);
        Assert.Equal(new Vector2Int(-1, -1), raft.Pieces[^1].Coordinates);

        var frame = Scenes.Find<RaftPieceConstruction>()!;
        Assert.Equal((new Vector2Int(1, -1), 1), (frame.Coordinates, frame.WoodCount));
        sea.Hit(At(raft, 0, -1));
        // The frame at 1,-1 still touches the piece at 1,0, so it may stay.
        Assert.Equal(new Vector2Int(1, -1), frame.Coordinates);
        sea.Hit(At(raft, 1, 0));
        // Now nothing touches 1,-1 any more. The first free place in the order of growth that has
        // a neighbour is 0,-1, beside the middle.
        Assert.Equal(new Vector2Int(0, -1), frame.Coordinates);
    }

    [Fact]
    public void Nine_pieces_of_metal_become_a_cannon_on_the_piece_that_was_nearest_to_the_first()
    {
        var raft = sea.Launch(0, 0, 5, people: [0], isPlayer: true);
        // Lying at x = 3, this one is nearest to the piece at 1,0, which therefore gets the
        // cannon, though the others come from the middle. It and the seven that follow make eight,
        // one too few.
        raft.CollectResource(sea.Spawn(ResourceType.Metal, 3));
        sea.Collect(raft, ResourceType.Metal, 7);
        Assert.Equal(0, raft.CannonCount);
        Assert.True(At(raft, 1, 0).IsCannonConstruction);
        sea.Collect(raft, ResourceType.Metal, 1);
        Assert.True(At(raft, 1, 0).HasCannon);
        sea.Wait(3);
        Assert.Null(Scenes.Find<CannonResourceHolder>());
        // Passes only if the raft would take wood, so a finished cannon does not keep it from
        // collecting.
        Assert.False(raft.CanCollectResource(sea.Spawn(ResourceType.Wood)) == false);
    }

    [Fact]
    public void Only_the_player_collects_and_only_what_he_has_room_for()
    {
        ResourceBehaviour wood = sea.Spawn(ResourceType.Wood), metal = sea.Spawn(ResourceType.Metal), person = sea.Spawn(ResourceType.Character);
        // The full raft has a cannon on one piece and its captain on the other, which leaves room
        // for wood only. The roomy one has its third piece free. They lie 9 apart so that none
        // touches another.
        RaftBehaviour enemy = sea.Launch(0, 0, 4), full = sea.Launch(9, 0, 2, [1], [0], true), roomy = sea.Launch(-9, 0, 3, [1], [0], true);
        Assert.Equal((false, false, false), Wants(enemy));
        Assert.Equal((true, false, false), Wants(full));
        Assert.Equal((true, true, true), Wants(roomy));

        (bool, bool, bool) Wants(RaftBehaviour raft) =>
            (raft.CanCollectResource(wood), raft.CanCollectResource(metal), raft.CanCollectResource(person));
    }

    [Fact]
    public void Crews_of_strangers_look_like_pirates_until_they_swim()
    {
        var raft = sea.Launch(0, 0, 3, people: [0]);
        var friends = sea.Launch(9, 0, 3, people: [0, 1], isPlayer: true);
        var pirate = raft.Object.GetInChildren<Outlaw>()!;
        sea.Wait(1);
        Assert.True(pirate.IsOne);
        Assert.All(friends.Object.GetAllInChildren<Outlaw>(), static friend => Assert.False(friend.IsOne));
        sea.Hit(At(raft, 0, 0));
        sea.Wait(1);
        Assert.False(pirate.IsOne);
    }

    [Fact]
    public void A_hit_takes_the_cannon_first_then_the_piece_with_whom_it_carries()
    {
        // Without isPlayer nobody is the main character, so both people count in
        // CurrentNonMainCharacterCount. The cannon stands on 0,-1 and the people sit on 0,0 and
        // 0,1.
        var raft = sea.Launch(0, 0, 3, [1], [0, 2]);
        List<string> lost = [];
        raft.CannonDestroyed += place => lost.Add($"cannon {place.X:0},{place.Y:0}");
        raft.RaftPieceDestroyed += place => lost.Add($"piece {place.X:0},{place.Y:0}");
        raft.RaftDestroyed += () => lost.Add("raft");
        // Taken before the hits, since the piece that carries him will be gone when he is looked
        // at again.
        var person = (CharacterResourceBehaviour)At(raft, 0, 1).CurrentCharacter.GetOrElse(null!);
        sea.Hit(At(raft, 0, -1));
        sea.Hit(At(raft, 0, -1));
        Assert.Equal(2, raft.CurrentNonMainCharacterCount.CurrentValue);
        sea.Hit(At(raft, 0, 1));
        Assert.Equal((1, true), (raft.CurrentNonMainCharacterCount.CurrentValue, person.WaypointTarget.IsActive.CurrentValue));
        sea.Hit(At(raft, 0, 0));
        // The raft lies at the origin, so the rounded places in the events equal the coordinates
        // of the pieces. The raft itself is reported last, after its last piece.
        Assert.Equal(["cannon 0,-1", "piece 0,-1", "piece 0,1", "piece 0,0", "raft"], lost);
        sea.Wait(2);
        Assert.Equal((false, 0f), (person.IsCollected, MathF.Round(person.Transform.Position.Y, 1)));
    }

    /// <summary>To a free seat, else to one that somebody has to give up, and to a cannon's place at last.</summary>
    [Fact]
    public void The_player_hops_from_seat_to_seat_as_long_as_there_is_one()
    {
        // The captain sits on 0,0, a cannon stands on 0,-1, 0,1 is free and a sailor sits on -1,0.
        // Each hit takes the captain's seat, which sends him to these places in the order free,
        // taken, armed.
        var raft = sea.Launch(0, 0, 4, [1], [0, 3], true);
        Assert.Equal("0,0", SeatOfPlayer());
        sea.Hit(At(raft, 0, 0));
        Assert.Equal(("0,1", 1), (SeatOfPlayer(), raft.CurrentNonMainCharacterCount.CurrentValue));
        sea.Hit(At(raft, 0, 1));
        Assert.Equal(("-1,0", 0), (SeatOfPlayer(), raft.CurrentNonMainCharacterCount.CurrentValue));
        sea.Hit(At(raft, -1, 0));
        Assert.Equal(("0,-1", 0), (SeatOfPlayer(), raft.CannonCount));

        string SeatOfPlayer()
        {
            // Single throws unless exactly one piece carries the main character, so this also
            // proves that he is never lost or seated twice here.
            var seat =
                raft.Pieces.Single(
                    static piece => piece.CurrentCharacter.Exists(static person => person is ICharacterResource { IsMainCharacter: true }));
            return $"{seat.Coordinates.X},{seat.Coordinates.Y}";
        }
    }

    /// <summary>Where somebody sits decides who goes overboard.</summary>
    [Fact]
    public void Nobody_leaves_his_seat_by_himself()
    {
        // Pieces 2 and 7 are left free, so there is somewhere to move to.
        var raft = sea.Launch(0, 0, 8, [3, 4], [0, 1, 5, 6], true);
        var crew = raft.Pieces.Select(static piece => piece.CurrentCharacter).ToList();
        sea.Wait(4);
        Assert.Equal(crew, raft.Pieces.Select(static piece => piece.CurrentCharacter));
    }

    /// <summary>Nothing tells a raft that a piece has left the shore when the piece is shot away there.</summary>
    [Fact]
    public void A_raft_is_no_longer_home_when_the_piece_that_touched_the_island_is_gone()
    {
        sea.Levels.LoadLevel(0);
        var island = Scenes.Find<HomeIsland>()!;
        float shore = island.Object.Require<BoxCollider>().Bounds.Min.Z;
        // The middle lies 1.3 before the shore, so only the piece at 0,1, one place further on,
        // reaches the island.
        var raft = sea.Launch(island.Transform.Position.X + 3.5f, shore - 1.3f, 5, isPlayer: true);
        sea.Wait(.2);
        Assert.True(raft.IsInHomeIslandZone.CurrentValue);
        sea.Hit(At(raft, 0, 1));
        // Read after the single step that Hit makes: leaving must not wait for the raft to move.
        Assert.False(raft.IsInHomeIslandZone.CurrentValue);
    }

    [Fact]
    public void Rowers_make_a_raft_faster_and_it_glides_out_when_nobody_steers()
    {
        var raft = sea.Launch(0, 0, 5, people: [0, 1, 2, 3, 4], isPlayer: true);
        raft.SetMoveInput(new(new Vector2(1, 0)));
        sea.Wait(1);
        // With five rowers the raft settles at 3.5 * 1.2 = 4.2 along X.
        Assert.Equal(3.5f * 1.2f, raft._rigidbody.Velocity.X, .01f);
        raft.SetMoveInput(default);
        sea.Wait(1);
        // After a second without input it is slower but not at rest.
        Assert.InRange(raft._rigidbody.Velocity.X, .3f, 1.5f);
        Assert.Equal(0, raft.Transform.Angles.Y, .01f);
    }

    /// <summary>Though both are made of many boxes, whose edges could catch.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(8)]
    public void A_raft_slides_along_another(int size)
    {
        var player = sea.Launch(-3.05f, -2.5f, 9, isPlayer: true);
        var other = sea.Launch(0, 0, size);
        // The other raft cannot be pushed aside, so the player gets past only by sliding.
        other._rigidbody.IsKinematic = true;
        // Steers partly to the right, into the side of the other raft, which lies 3.05 away
        // between the middles, and mostly forward. From -2.5 he has to come beyond 5; a caught
        // edge would hold him back.
        player.SetMoveInput(new(new Vector2(.5f, .85f)));
        sea.Wait(3.5);
        Assert.InRange(player.Position.Y, 5, 12);
    }

    /// <summary>It grows wherever it lies, also over what it lies beside.</summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1.2f, .7f)]
    [InlineData(100, 0)]        // over the edge
    public void A_raft_that_has_grown_onto_land_gets_off_again_even_when_it_is_steered_there(float x, float z)
    {
        sea.Levels.LoadLevel(7);
        var area = sea.Levels.GetLevelArea();
        var light = Scenes.FindObject("Lighthouse Island")!.Transform.Position;
        // An x of 100 is no offset but marks the row for the edge of the level. The middle then
        // lies .5 inside, and the piece at 2,0 about 1.5 outside.
        var place = x == 100 ? new Vector2(area.Right - .5f, 0) : new Vector2(light.X + x, light.Z + z);
        var raft = sea.Launch(place.X, place.Y, 19, isPlayer: true);
        raft.SetMoveInput(new(x == 100 ? Vector2.UnitX : (new Vector2(light.X, light.Z) - place).Direction()));
        sea.Wait(4);
        Assert.All(raft.Pieces, piece =>
        {
            var at = piece.Transform.Position;
            Assert.True(area.Contains(new(at.X, at.Z)), $"A piece at {at}");
            // The island's height is replaced by that of the piece, so that only the distance
            // across the water counts.
            Assert.InRange(Vector3.Distance(at, light with { Y = at.Y }), 1.4f, 100);
        });
    }

    /// <summary>A finished piece needs its place, though another raft may lie there by now.</summary>
    [Fact]
    public void Rafts_that_have_grown_into_each_other_part()
    {
        RaftBehaviour player = sea.Launch(0, 0, 1, isPlayer: true), other = sea.Launch(0, -1.02f, 1);
        // The new piece comes to lie at z = -1, only .02 from the other raft's piece.
        player.AddRaftPiece(new(0, -1), 0);
        sea.Wait(3);
        Assert.All(player.Pieces, piece => Assert.InRange(Vector3.Distance(piece.Transform.Position, other.Pieces[0].Transform.Position), .7f, 9));
    }

    private static RaftPiece At(RaftBehaviour raft, int x, int y) => raft.Pieces.Single(piece => piece.Coordinates == new Vector2Int(x, y));
}
