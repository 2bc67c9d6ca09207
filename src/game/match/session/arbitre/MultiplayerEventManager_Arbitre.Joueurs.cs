using Pellomar.Game.Match.Fight;
using Pellomar.Game.Match.Flow;
using Pellomar.Game.Params;
using static Pellomar.Game.Match.Session.MultiplayerEventsManager;

namespace Pellomar.Game.Match.Session;

// What the players ask for. Nothing that they claim is believed: the seat tells who is asking.
internal sealed partial class MultiplayerEventManager_Arbitre
{
    /// <summary>A refusal names as many fighters as were asked for, by numbers from here on, which nothing in a match bears.</summary>
    private const int premierNumeroLibre = 50;

    /// <summary>
    /// Seconds from the start of the countdown. Players see their cards half a second later at the earliest, and hear of the match with
    /// half a second's delay: that is room for a clock that is fast.
    /// </summary>
    private const double premierCoup = 2;

    public void JouerCarte(Siege siege, ClientAction_ClickStack_Packet coup)
    {
        if (Repeter(siege, coup.IDAction)) return;

        var carte = siege.Main.Carte(coup.IdStack);
        var voie = coup.Etage.Autre;
        var joueur = (siege.Hote, 0);
        if (carte is null || !Recevable(siege, coup.Owner, coup.IDAction) || !siege.Main.PeutPoser(carte.num, voie, coup.PosX)
            || !Payer(joueur, PartieController.Prix(carte.cout_nectar, joueur)))
        {
            Refuser(siege, coup, carte);
            return;
        }

        var jauge = PartieController.Jauge(siege.Hote);
        if (jauge.nbUseSoldes > 0) jauge.nbUseSoldes--;
        siege.Main.Tourner(coup.IdStack);
        MultiplayerEventsManager.SendPopFruit(
            carte.num, carte.temps_spawn, carte.Level, fromspell: -1, siege.Hote, posx: coup.PosX, IdAction: coup.IDAction,
            ChoixJoueur: true, floor: voie);
        Publier(Jauge(siege.Hote));
        jauge.RecordafterSent();
    }

    public void JouerPouvoir(Siege siege, GameServer_StartPouvoir demande)
    {
        if (Repeter(siege, demande.IDAction)) return;

        var slot = GestionSpells.ParId(demande.ViewID);
        if (Recevable(siege, demande.Owner, demande.IDAction) && slot?.Moi == siege.Hote
            && slot.monSpell is { _Now: Abs_Pouvoir.State.Dispo, EnRoute: false } sort
            && (sort.ID, sort.NIV) == (demande.PouvoirID, demande.PouvoirNiv))
        {
            Lancer(slot, demande);
            return;
        }

        demande.Autorise = false;
        demande.Owner = siege.Hote;
        Repondre(siege, demande.IDAction, DaterPourUn(demande));

        // The player may have missed that this mushroom was used: send the time of that.
        if (slot is not null) siege.Envoyer(DaterPourUn(DateDe(slot)));
    }

    /// <summary>All that somebody needs who has missed a part of the match, or all of it.</summary>
    public void Resynchroniser(Siege siege)
    {
        if (!EnJeu) return;

        siege.Envoyer(CustomOpCodes.GameServer_DeadIAs, FairePart(morts));
        var fruits = vivants.Values.Select(suivi => suivi.Fruit).Where(fruit => fruit.SurLeTerrain && Connu(fruit)).ToList();
        foreach (var fruit in fruits) siege.Envoyer(DaterPourUn(Decrire(fruit, new GameServer_ActionFruit_InfosFruit())));

        foreach (var fruit in fruits)
            foreach (var complement in Complements(fruit)) siege.Envoyer(DaterPourUn(Decrire(fruit, complement)));

        siege.Envoyer(DaterPourUn(Jauge(hote: true)));
        siege.Envoyer(DaterPourUn(Jauge(hote: false)));
        foreach (var slot in GestionSpells.Slots) siege.Envoyer(DaterPourUn(DateDe(slot)));
        siege.Envoyer(DaterPourUn(Mains()));
        siege.Envoyer(DaterPourUn(Score()));
    }

    /// <summary>What a state alone does not bring: the life of a fighter that is known already, its target, and the spells on it.</summary>
    private static IEnumerable<GameServer_ActionFruitBase> Complements(Abs_IA fruit)
    {
        yield return new GameServer_ActionFruit_Hit { VieApres = fruit.viesync };
        if (fruit.Cible is { } cible)
            yield return new GameServer_ActionFruit_ChangeEtat { Etat = (int)fruit.Actual_State, Cible = cible.syncid };

        foreach (var rappel in fruit.Rappels()) yield return rappel;
    }

    private static bool Recevable(Siege siege, bool Owner, int action) =>
        EnJeu && TempEcoule >= premierCoup && Owner == siege.Hote && siege.Possede(action);

    private static GameServer_MajSlotSpell DateDe(SlotSpell slot) => new() { IdSlot = slot.syncableView.ID, LastUsed = slot.LastUsed };

    private static void Repondre(Siege siege, int action, ActionHistorique reponse)
    {
        siege.Retenir(action, reponse);
        siege.Envoyer(reponse);
    }

    /// <summary>A play that comes twice gets the same answer, and never happens twice.</summary>
    private bool Repeter(Siege siege, int action)
    {
        if (siege.Reponse(action) is not { } reponse) return false;

        siege.Envoyer(reponse);

        // The stored answer holds the hands as they were then: send today's too.
        siege.Envoyer(DaterPourUn(Mains()));
        return true;
    }

    private void Retenir(bool hote, int action, ActionHistorique reponse) =>
        sieges.FirstOrDefault(siege => siege.Hote == hote)?.Retenir(action, reponse);

    private void Lancer(SlotSpell slot, GameServer_StartPouvoir usage)
    {
        usage.TempEcouleStart = TempEcoule + Abs_Pouvoir.DelaiEnLigne;
        usage.ViewID = slot.syncableView.ID;
        usage.Owner = slot.Moi;
        usage.Autorise = true;
        Retenir(slot.Moi, usage.IDAction, Publier(usage));
        slot.LancerPouvoir(usage.PouvoirID, usage.PouvoirNiv, Abs_Pouvoir.DelaiEnLigne, (float)TempEcoule);
    }

    /// <summary>
    /// The player's device has taken the price and shows the fighters: it gets the refusal, then what the player really has.
    /// </summary>
    private void Refuser(Siege siege, ClientAction_ClickStack_Packet coup, ModelFruit? carte)
    {
        Repondre(siege, coup.IDAction, new GameServer_InstancierFruit
        {
            IdFruit = carte?.num ?? 0,
            Owner = siege.Hote,
            ViewIDs = [.. Enumerable.Range(premierNumeroLibre, (carte?.quantite_spawn ?? 0) + 1).Select(id => (ushort)id)],
            Fromspell = -1,
            Autorise = false,
            IDAction = coup.IDAction,
        });
        siege.Envoyer(DaterPourUn(Jauge(siege.Hote)));
        siege.Envoyer(DaterPourUn(Mains()));
    }
}
