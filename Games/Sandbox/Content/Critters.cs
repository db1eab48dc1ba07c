/*
 * Builds the cake thief and the tortoise. A thief's three state tables run side by side in one
 * animator: gait, jaws and life. The clips also drive the game: the bite clip calls Attack and the
 * death clip calls Destroy, so changing their length changes how often it bites and how long it
 * lies there.
 */
namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Who else lives on the island: small monsters with a sweet tooth, and a tortoise that likes company.</summary>
public static class Critters
{
    private const float EnemySize = .95f, EnemySpeed = 1.75f, EnemyHealth = 5, Bite = 2, Reach = 1.75f, Stop = 1.15f, Lying = 1.4f;

    /// <summary>What is seen of a thief stays so far behind where he bites from, or his face would be in the cake.</summary>
    private const float Behind = .3f;

    /// <summary>How large the blocks on the tortoise's back are.</summary>
    private const float Load = .3f;

    private static readonly Vector3 Saddle = new(0, .32f, -.04f);

    /// <summary>Lets everybody else go first.</summary>
    private const int Humble = 90;

    private static readonly Clip Ouch = new Clip("Critter Hurt", .22f)
        .Scale("Rig", [(0, Vector3.One), (.3f, new(1.25f, .7f, 1.25f)), (1, Vector3.One)]);

    /// <summary>
    /// Either "running" or "moving" starts the run, but both must be off to end it. Nothing leads
    /// out of "Die".
    /// </summary>
    private static readonly StateTable Gaits = new StateTable()
        .Add("Idle", CreatureClips.Idle)
        .Add("Run", CreatureClips.Run)
        .Add("Take Damage", Ouch, next: "Idle")
        .Add("Die", CreatureClips.Faint)
        .Go("Idle", "Die", When.Trigger("Die")).Go("Run", "Die", When.Trigger("Die")).Go("Take Damage", "Die", When.Trigger("Die"))
        .Go("Idle", "Take Damage", When.Trigger("Take Damage")).Go("Run", "Take Damage", When.Trigger("Take Damage"))
        .Go("Idle", "Run", When.On("running")).Go("Idle", "Run", When.On("moving")).Go("Run", "Idle", When.Off("running"), When.Off("moving"));

    /// <summary>
    /// Holds the body at its normal size, so no stretch from a bite is left over.
    /// </summary>
    private static readonly Clip Shut = new Clip("Critter Mouth", .1f).Scale("Body", [(0, 1), (1, 1)]);

    /// <summary>
    /// The bite loops every .75 seconds and strikes halfway, at .375. "Still" has no way out, so a
    /// dying thief bites no more even if "attacking" stays on.
    /// </summary>
    private static readonly StateTable Jaws = new StateTable()
        .Add("Shut", Shut)
        .Add("Bite", new Clip("Critter Bite", .75f, loops: true)
            .Scale("Body", [(0, Vector3.One), (.3f, new(.92f, 1.16f, .94f)), (.5f, new(1.14f, .82f, 1.12f)), (.75f, new(.97f, 1.04f, .97f)),
                (1, Vector3.One)])
            .Call<NPC>(.5f, static npc => npc.Attack()))
        .Add("Still", Shut)
        .Go("Shut", "Still", When.Trigger("Die")).Go("Bite", "Still", When.Trigger("Die"))
        .Go("Shut", "Bite", When.On("attacking")).Go("Bite", "Shut", When.Off("attacking"));

    /// <summary>It lies there for a moment, and is gone.</summary>
    private static readonly StateTable Life = new StateTable().Add("Alive")
        .AddTriggered("Die", new Clip("Critter Gone", Lying).Call<NPC>(1, static npc => npc.Destroy()));

    /// <summary>Wants the cake.</summary>
    public static readonly Template<NPC> Enemy = new(static () =>
    {
        // The offset is divided by the size because the parent scales it again: -.3 / .95 x .95
        // gives -.3 in the world. Only the look moves back; agent and collider stay in the middle.
        var body = new SceneObject("Cake Thief", scale: EnemySize)
        {
            new SceneObject("Look", new Vector3(0, 0, -Behind / EnemySize))
            {
                Creature.Create(new(0x7457C9, Palette.Harm, CreatureBuild.Round, CreatureCrest.Spikes)), new ContactShade { Radius = .5f },
            },
        };
        // All three tables answer the same "Die" trigger: the body faints, the jaws stop, and
        // after 1.4 seconds the thief is destroyed.
        var animator = new Animator(Gaits, Jaws, Life);
        var agent = new WalkAgent { Radius = .4f };
        // It stops at 1.15, well within its reach of 1.75, so it can bite from where it stands.
        var npc = new NPC
        {
            type = NPC.Type.Enemy, animator = animator, agent = agent, health = EnemyHealth, attackPower = Bite, attackDistance = Reach,
            defaultStoppingDistance = Stop,
            runSpeed = EnemySpeed, moveSpeed = EnemySpeed / 2,
        };
        foreach (var part in (Component[])[animator, agent, npc]) body.Add(part);
        body.Add(new SphereCollider { Radius = .78f, IsTrigger = true, Centre = new(0, .92f, 0) });
        body.Add(new CritterFeel { Critter = npc });
        body.Add(new ThiefHealth { Critter = npc });
        return body;
    });

    /// <summary>Goes along with the player, carries blocks for him, and harms nobody.</summary>
    public static SceneObject Tortoise(Vector3 place, Vantage vantage, ArrowGround arrow)
    {
        var pet = Pet.Create(Pets.Turtle, name: "Tortoise");
        pet.Transform.LocalPosition = place;
        // Hung on the body, not the root, so the load moves with it. The sand sits one brick
        // height up, slightly smaller and turned. A pet without a "Body" would fail here.
        pet.FindDeep("Body")!.Add(new SceneObject("Load", Saddle)
        {
            new SceneObject("Brick", scale: Load) { SandBlocks.Brick.Drawn() },
            new SceneObject("Sand", new Vector3(.02f, Load, 0), new(0, 14, 0), Load * .86f) { SandBlocks.Sand.Drawn() },
        });
        var animator = new Animator(PetClips.Moves);
        var agent = new WalkAgent { Radius = .3f, Speed = 4.6f, BrakesAtEnd = true, Priority = Humble };
        // AtHisSide gets the same agent and animator that are added here, as it steers the one and
        // sets the gait of the other.
        foreach (var part in (Component[])[animator, agent, new AtHisSide { Legs = agent, Moves = animator, Vantage = vantage, Arrow = arrow },
            new ContactShade { Radius = .4f }]) pet.Add(part);
        return pet;
    }
}
