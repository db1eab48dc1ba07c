/*
 * Makes the pets of the older games as templates, whose builder puts an animator, a walking agent
 * and an NPC that holds both onto a body from Pet.Create. Body shows the movement while Blows, in
 * the same animator, calls NPC.Attack; both follow the flag "attacking". All offers six kinds as
 * draws of equal weight.
 */
namespace Quandrel.Shared.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Pets that go along with the player of the older games, fight for him and gather what he finds.</summary>
public static class OlderCompanions
{
    private const float Reach = .5f, Size = 1.1f, Wanders = 3;

    /// <summary>
    /// Running off with moving still on fits both ways out of Run; the narrower one, to Walk,
    /// stands first. Attack begins again when its clip is done and attacking is still on, and goes
    /// to Idle once that is off. Take Damage names Idle as what follows, Die names nothing.
    /// </summary>
    private static readonly StateTable Body = new StateTable()
        .Add("Idle", PetClips.Idle)
        .Add("Walk", PetClips.Walk)
        .Add("Run", PetClips.Run)
        .Add("Attack", PetClips.Attack)
        .Go("Idle", "Run", When.On("running")).Go("Idle", "Walk", When.On("moving"))
        .Go("Walk", "Run", When.On("running")).Go("Walk", "Idle", When.Off("moving"))
        .Go("Run", "Walk", When.Off("running"), When.On("moving")).Go("Run", "Idle", When.Off("running"))
        .Go("Attack", "Attack", When.Done, When.On("attacking")).Go("Attack", "Idle", When.Off("attacking"))
        .AddTriggered("Take Damage", PetClips.Hurt, next: "Idle")
        .AddTriggered("Die", PetClips.Faint)
        .GoFromAny("Attack", When.On("attacking"));

    /// <summary>The blow falls in the middle of each leap.</summary>
    private static readonly StateTable Blows = new StateTable()
        .Add("Peace")
        .AddWhile("attacking", new Clip("Blow", PetClips.Attack.Length, loops: true).Call<NPC>(.5f, static npc => npc.Attack()));

    /// <summary>What a draw can bring, none likelier than another.</summary>
    public static GachaRewards All { get; } = new()
    {
        gRewards = [.. ((PetKind[])[Pets.Fox, Pets.Bunny, Pets.Penguin, Pets.Owl, Pets.Turtle, Pets.Panda])
            .Select(static kind => new GachaReward(Of(kind), 1))],
    };

    public static Template<NPC> Of(PetKind kind, NPC.Type side = NPC.Type.Companion) => new(() =>
    {
        var pet = Pet.Create(kind, name: $"{kind.Name} {side}");
        pet.Transform.LocalScale = new(Size);
        Animator animator = new(Body, Blows);
        WalkAgent agent = new() { Radius = .3f, BrakesAtEnd = true };
        var life = new NPC { type = side, animator = animator, agent = agent, wanderRadius = Wanders };
        // These must be the same animator and agent that the NPC holds, or it would steer parts
        // that are not on the pet.
        foreach (var part in (Component[])[animator, agent, life]) pet.Add(part);
        // In the pet's own units the centre is .25 up, so the sphere reaches from -.25 to .75.
        pet.Add(new SphereCollider { Radius = Reach, IsTrigger = true, Centre = new(0, Reach / 2, 0) });
        pet.Add(new ContactShade { Radius = .4f });
        // Pet.Create has to supply a child called "Rig", or building the pet fails here.
        pet.Find("Rig")!.Add(new PlaysToUs { TurnsAtRestOnly = true });
        return pet;
    });
}
