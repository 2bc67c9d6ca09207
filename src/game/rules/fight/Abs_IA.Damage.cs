using Pellomar.Game.Session;

namespace Pellomar.Game.Fight;

// Damage and healing. Each change is worked out here, sent to the match as the life that is left, and applied when the match says so.
public abstract partial class Abs_IA
{
    /// <summary>Passed to <see cref="Hit"/> in place of a power when a fighter loses life by itself.</summary>
    protected const int selfDamagePower = 2;

    /// <summary>Asks the match to hurt the fighter or, below 0, to heal it; 0 only brings a power.</summary>
    public virtual void Hit(int Degats_Recus, int pouvoirID = -1, int Level = -1, int idProj = -1, int IDFrom = -1)
    {
        var life = monFruit.vie;
        if (Degats_Recus < 0) life = Math.Min(monFruit.Vie_Initiale_fruit, life - Degats_Recus);
        else if (IsTower || !IsInvincible || cantbeInvincible) life -= SuperHeroed ? (int)(valueReduc * Degats_Recus) : Degats_Recus;

        MultiplayerEventsManager.SendHit(this, life, pouvoirID, Level, idProj, IDFrom);
    }

    /// <summary>A blow of which towers take only a share.</summary>
    public void TakeBlow(int damage, float towerFactor, int powerId = -1, int Level = -1, int IDFrom = -1) =>
        Hit(IsTower ? (int)(damage * towerFactor) : damage, powerId, Level, IDFrom: IDFrom);

    /// <summary>The match says: it was hit, and this is the life it has left.</summary>
    public virtual void HitEvent(int vieApres, int idPouvoir, int lvlPouvoir, int idproj, int IDFrom)
    {
        if (DoneInit && _etat != State.Dying && GestionFrom(IDFrom))
        {
            if (idPouvoir != -1 && !IsTower) HitEventPouvoir(idPouvoir, lvlPouvoir, idproj);
            doHit(vieApres, isQuiet: idPouvoir == selfDamagePower);
        }

        if (idproj >= 0) ControllerCombat.impactwithid(idproj);
    }

    /// <summary>Reacts to who struck; false refuses the hit.</summary>
    protected virtual bool GestionFrom(int num)
    {
        if (num == FruitNom.BananeSlip) View?.DoFxCoupSurFruit();
        return true;
    }

    private void doHit(int vieAfter, bool isQuiet)
    {
        var loss = monFruit.vie - vieAfter;
        if (loss > 0)
        {
            if (LancePouvoirHit()) return;

            monFruit.vie = vieAfter;
            Degat_Subit(fromPoison: false, isQuiet);
            if (monFruit.vie <= 0) Die();
        }
        else if (loss < 0)
        {
            // What would heal a fighter only makes it stop being a toad sooner.
            if (isCrapauted) _InvisiIndividuel += loss;
            else
            {
                monFruit.vie = Math.Min(vieAfter, monFruit.Vie_Initiale_fruit);
                View?.Soin_subit();
            }
        }
    }

    /// <summary>Called when a hit would cost life. When it returns true, the hit does nothing.</summary>
    protected virtual bool LancePouvoirHit() => false;

    private void Degat_Subit(bool fromPoison, bool NoFx)
    {
        if (IsTower || !IsInvincible || cantbeInvincible) View?.Degat_Subit(fromPoison, NoFx);
    }

    /// <summary>The fighter wastes away: it loses this much life every second, while the condition holds.</summary>
    protected IEnumerator<Wait> PerteVie(int perSecond, Func<bool>? condition = null)
    {
        while (true)
        {
            yield return Wait.For(1);
            if (condition?.Invoke() ?? true) Hit(perSecond, selfDamagePower);
        }
    }

    public void PopMomoSmack() => View?.PopMomoOnMe(KindOfMomoma.Smack);

    public void DoHitDelayed(int puissance, float delai, int IDFrom) => Run(DoHitLatter(puissance, delai, IDFrom));

    private IEnumerator<Wait> DoHitLatter(int puissance, float delai, int IDFrom)
    {
        yield return Wait.For(delai);
        Hit(puissance, IDFrom: IDFrom);
    }

    public void DoWhiteTintOnAI() => View?.DoWhiteTint();
}
