using Pellomar.Game.Audio;
using Pellomar.Game.Params;
using Pellomar.Game.Session;
using Pellomar.Game.Util;
using static Pellomar.Game.Params.ParamPouvoir;

namespace Pellomar.Game.Flow;

/// <summary>
/// The spell of a mushroom card: it is cast, works for a while, and grows again. All times count from the moment it was cast, on the
/// clock of the match, not from the start of its work.
/// </summary>
public abstract class Abs_Pouvoir
{
    public enum State
    {
        None,
        Dispo,
        Waiting,
        Using,
    }

    /// <summary>Seconds from a cast to its work, where a referee decides.</summary>
    public const int OnlineDelay = 1;

    private const float requestInterval = 2;

    private float blockfor2secondes;
    private bool isRequested;

    public State _Now { get; private set; }

    public ModelPouvoirCarte monPouvoir { get; private set; } = null!;

    public SlotSpell PouvoirSlot { get; private set; } = null!;

    public int ID => monPouvoir.paramPouvoir.num;

    public int NIV => monPouvoir.paramPouvoir.niveau;

    public int getPouvoirNumCarte => monPouvoir.num;

    /// <summary>Whole seconds from one use to the next, its work included.</summary>
    public int ReloadTime => (int)monPouvoir.tRecharge;

    /// <summary>Seconds until it is ready.</summary>
    public float Remaining => _Now == State.Dispo ? 0 : Math.Max(0, ReloadTime - _timer);

    /// <summary>The match has agreed, and it will work in a moment.</summary>
    public bool IsStarting { get; private set; }

    /// <summary>Asked for, and not working yet. A request without an answer is forgotten when another one may be made.</summary>
    public bool IsRequested => IsStarting || (isRequested && blockfor2secondes < requestInterval);

    /// <summary>Seconds for which it is seen working.</summary>
    protected float usingTime { get; set; } = 3;

    /// <summary>The caster is the player at this device.</summary>
    protected bool IsMine => PouvoirSlot.IsMine;

    /// <summary>The floor of the caster's towers.</summary>
    protected Floor OwnFloor => IsMine == ParamsPartie.IsHote ? Floor.bottom : Floor.up;

    private float _timer => (float)(MultiplayerEventsManager.TempEcoule - PouvoirSlot.LastUsed);

    /// <summary>The spell of the card at that place in the deck of a side, ready to be cast.</summary>
    public static Abs_Pouvoir GetPouvoir(int pos, bool owner, SlotSpell slot)
    {
        var card = ModelsFruits.GetPouvoirAtPos(pos, owner)
            ?? throw new MyException($"Erreur: abs_pouvoir.getpouvoir _p est null pos :{pos} owner : {owner}");
        var spell = CreateSpell(card.paramPouvoir.type);
        spell.monPouvoir = card;
        spell.PouvoirSlot = slot;
        spell.GoToDispo();
        return spell;
    }

    /// <summary>Asks the match to cast it; refused without a trace when it is not ready.</summary>
    public void UseSpell()
    {
        if (_Now != State.Dispo || blockfor2secondes < requestInterval || PartieController.Stop || PartieController.Rounding) return;

        SoundManager.CallSound(_IDSon.UtilisationChampis, 0.55f);
        blockfor2secondes = 0;
        GoToUsing();
    }

    private void GoToUsing()
    {
        isRequested = true;
        MultiplayerEventsManager.SendStartPouvoirChampi(PouvoirSlot, ID, NIV, Floor.bottom);
    }

    /// <summary>The match has agreed: it starts to work after that many seconds.</summary>
    public void UtiliseLePouvoir(float delay)
    {
        IsStarting = true;
        PouvoirSlot.After(delay, _doUsePouvoir);
    }

    /// <summary>Takes up a use that this device has missed, as after a lost connection.</summary>
    internal void CatchUp()
    {
        if (_Now != State.Dispo || IsStarting || _timer >= ReloadTime) return;

        _Now = State.Waiting;
        Resume(from: _timer - OnlineDelay);
    }

    internal void Update()
    {
        blockfor2secondes += Time.Delta;
        if (_Now == State.Using && _timer > usingTime) GoToWaiting();
        else if (_Now == State.Waiting && _timer > ReloadTime) GoToDispo();
    }

    /// <summary>Sets it to work.</summary>
    protected abstract void UseIt();

    /// <summary>Takes up a spell that began this many seconds ago, unseen here: sets what each device keeps track of by itself.</summary>
    protected virtual void Resume(float from) { }

    /// <summary>Its time is over.</summary>
    protected virtual void StopIt() { }

    /// <summary>The rules give times in tenths of a second.</summary>
    protected static float ToSeconds(float tenths) => tenths / 10;

    private void _doUsePouvoir()
    {
        _Now = State.Using;
        IsStarting = false;
        isRequested = false;
        UseIt();
    }

    private void GoToDispo() => _Now = State.Dispo;

    private void GoToWaiting()
    {
        _Now = State.Waiting;
        StopIt();
    }

    private static Abs_Pouvoir CreateSpell(TypePouvoir type) => type switch
    {
        TypePouvoir.rage => new Spell_Rage(),
        TypePouvoir.nectar => new Spell_BonusNectar(),
        TypePouvoir.poison => new Spell_Poison(),
        TypePouvoir.foudre => new Spell_Foudre(),
        TypePouvoir.petit_eclair => new Spell_Eclair(),
        TypePouvoir.ralentissement => new Spell_Ralentissement(),
        TypePouvoir.gel => new Spell_Gel(),
        TypePouvoir.gel_nectar => new Spell_GelElixir(),
        TypePouvoir.tornade => new Spell_Tornade(),
        TypePouvoir.buche => new Spell_Buche(),
        TypePouvoir.invincible => new Spell_Invincible(),
        TypePouvoir.soin => new Spell_Soin(),
        TypePouvoir.superhero => new Spell_SuperHero(),
        TypePouvoir.mangeur_de_fruit => new Spell_MangeurDeFruit(),
        TypePouvoir.derniere_chance => new Spell_Dernierchance(),
        >= TypePouvoir.invocation_cerises_volantes and <= TypePouvoir.invocation_2_cassis => new Spell_Invocateur(),
        TypePouvoir.hypnose or TypePouvoir.crapaud => new Spell_Charm(),
        TypePouvoir.discount => new Spell_Discount(),
        TypePouvoir.terrain_mine => new Spell_Mine(),
        _ => throw new MyException($"Erreur: Abs pouvoir get pouvoir pouvoir inconnu : {type}"),
    };
}

/// <summary>A spell that reads its numbers from a record of that kind.</summary>
public abstract class Abs_Pouvoir<T> : Abs_Pouvoir where T : ParamPouvoir
{
    protected T Power => (T)monPouvoir.paramPouvoir;
}
