namespace Quandrel.ClashPair;

using System.Numerics;
using Quandrel.Application.Utils;
using Quandrel.Runtime;

/// <summary>Whoever or whatever stands on a cell.</summary>
public class Prop : Component
{
    private const float DeathSeconds = 1.5f, TurnPace = 10;

    private static readonly Vector3 OutOfSight = new(-4000, 0, 0);

    public Team team = Team.playerA;

    /// <summary>For enemies: the ground that they belong to.</summary>
    public Block.Type type = Block.Type.groundA;

    public Cell? cell;

    /// <summary>Clips "Take Damage", "Die", "Attack", "Selected", "Idle", "Respawn", "Enraged", "Orb Appear", "Orb Active".</summary>
    public required ClipPlayer anim;

    /// <summary>Turns to face others.</summary>
    public required SceneObject model;

    public Label? healthText, armorText, damageText;

    /// <summary>Shown on those with armor.</summary>
    public SceneObject? armorBadge;

    public float health = 6, armor;

    /// <summary>Lines and blows may hit it.</summary>
    public bool attackable;

    /// <summary>Noted by those who build boards; no line asks for it.</summary>
    public bool canContinueChain;

    /// <summary>Strikes its neighbours once it is enraged, and whether it reaches round corners.</summary>
    public bool autoAttackOpposingTeam, attackDiagonalDirections;

    /// <summary>It comes back after dying, after so many turns.</summary>
    public bool respawning;
    public int respawnAfterTurns;

    /// <summary>What an orb is worth, and how many turns it takes to ripen.</summary>
    public int pointWorth = 1, turnsToActivate = 1;

    public bool orb, active, enraged, dying, dead;
    public int turnsToRespawn;
    public float originalHealth;

    /// <summary>Whom each side attacks.</summary>
    public Team[] opponents = [Team.playerB, Team.playerA, Team.playerA, Team.playerA];

    public enum Team
    {
        playerA = 0,
        playerB = 1,
        neutral = 2,
        enemy = 3,
    }

    public Team GetOpponent(Team of) => opponents[(int)of];

    public void UpdatePropUI()
    {
        if (healthText != null) healthText.Text = ((int)MathF.Ceiling(health)).ToInvariantString();
    }

    /// <summary>Armor larger than the blow heals.</summary>
    public void TakeDamage(float amount)
    {
        health = MathF.Max(0, health - (amount - armor));
        UpdatePropUI();
        if (damageText != null) damageText.Text = "-" + ((int)amount).ToInvariantString();
        anim.Play("Take Damage");
    }

    public void Die()
    {
        dying = true;
        anim.Play("Die");
        Tweens.After(DeathSeconds, Remove).For(this);
    }

    public new void Remove()
    {
        var grid = GridManager.instance;
        if (respawning && grid != null)
        {
            if (cell != null && cell.prop == this) cell.prop = null;
            (dead, dying, turnsToRespawn) = (true, false, respawnAfterTurns);
            Transform.LocalPosition = OutOfSight;
            return;
        }

        if (grid != null)
        {
            if (this is Character character) grid.characters.Remove(character);
            grid.objects.Remove(this);
        }

        Object.Destroy();
    }

    public void FaceTarget(Vector3 target) =>
        model.Transform.LocalRotation = Quaternion.Slerp(model.Transform.LocalRotation, LookAt(target), Clock.Share(TurnPace));

    public void FaceTargetImmediate(Vector3 target) => model.Transform.LocalRotation = LookAt(target);

    protected override void OnStarted()
    {
        UpdatePropUI();
        originalHealth = health;
        if (armorBadge != null) armorBadge.SetActive(armor > 0);
        if (armorText != null && armor > 0) armorText.Text = ((int)armor).ToInvariantString();
    }

    private Quaternion LookAt(Vector3 target)
    {
        var way = target - Transform.Position;
        return way.X == 0 && way.Z == 0 ? model.Transform.LocalRotation : Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
    }
}
