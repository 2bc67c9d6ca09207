using Pellomar.Game.Home.Battle;
using Pellomar.Game.Match.Net;
using Pellomar.Game.Models;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Clan;

public enum EtatHomeDeClan { none, Base, Creer, RechercheAvancee, Clan, ClanWeekEnd }

/// <summary>The clan page. It is locked, helps to find or found a clan, or shows the player's clan once its connection is up.</summary>
public sealed partial class HomeClanSprite : AbsPageHomeSprite, IPageClan
{
    private bool verrouillee;

    /// <summary>The clan's connection has come up at least once.</summary>
    private bool SestCo;

    /// <summary>The clan's data have come, and are on the page.</summary>
    private bool clanPret;

    public static HomeClanSprite? instance { get; private set; }

    /// <summary>The clan page is the current one.</summary>
    public static bool InClan { get; private set; }

    public static bool InClanStarted { get; private set; }

    public EtatHomeDeClan etatActuel { get; private set; }

    private static EtatHomeDeClan ModeDuClan =>
        ModelInfoClub.clubs_pot_incremente == EtatPotDeClub.en_cours ? EtatHomeDeClan.ClanWeekEnd : EtatHomeDeClan.Clan;

    private bool FaceDuClan => etatActuel is EtatHomeDeClan.Clan or EtatHomeDeClan.ClanWeekEnd;

    public static void RefreshStatut() => instance?.doRefreshStatut();

    public static void RefreshEtatClub() => instance?.TextClanLocked.Active = false;

    /// <summary>The player has joined or founded a clan: the loader turns until its data come.</summary>
    public static void InitModeClanQuandJoin() => instance?.ModeClan();

    /// <summary>The player has left the clan, or was removed.</summary>
    public static void DesinitModeClanStatic()
    {
        GestionItemsChat.DesinitChat();
        instance?.DesinitModeClan();
    }

    public override void UpdatePage(bool changed) { }

    public override void OnVueStarted() => InClanStarted = true;

    public override void OnActive()
    {
        InClan = true;
        chat.CheckSiJaiDejaSinonCreation();
        MajModeClan();
    }

    public override void OnDesactive()
    {
        InClan = false;
        InputFieldMaison.AnnulMessage();
    }

    public override void OnResolutionChanged() => GestionItemsChat.OnResolutionChanged();

    internal static void Oublier()
    {
        instance = null;
        InClan = InClanStarted = BloqueControlsForDuel = cantcherche = false;
    }

    protected override void OnCreate()
    {
        Oublier();
        instance = this;
        PoserLeDecor();
        AffichageLevelUp.NiveauAtteint += NiveauAtteint;
        doRefreshStatut();
    }

    protected override void OnDestroy()
    {
        AffichageLevelUp.NiveauAtteint -= NiveauAtteint;
        MasterSocketIO.OnClubConnected.RemoveListener(OnSocketConnected);
        MasterSocketIO.OnClubFailed.RemoveListener(OnSocketDisconnected);
        OublierLeModele();
        if (instance == this) Oublier();
    }

    private static void NiveauAtteint()
    {
        cantcherche = true;
        RefreshStatut();
        cantcherche = false;
    }

    private void doRefreshStatut()
    {
        verrouillee = ModelJoueur.LockClan;
        if (verrouillee) Verrouiller();
        else if (ModelJoueur.no_clan <= 0) InitialisationModePasDeClan();
        else ModeClan();
    }

    private void ModeClan()
    {
        ModeClanConnect();
        InitModeClan();
    }

    private void ModeClanConnect()
    {
        MasterSocketIO.OnClubConnected.AddListener(OnSocketConnected);
        MasterSocketIO.OnClubFailed.AddListener(OnSocketDisconnected);
        if (MasterSocketIO.IsClubConnected) OnSocketConnected();
        else OnSocketConnecting();
    }

    private void OnSocketConnecting()
    {
        LoaderClan.Active = true;
        clanPret = false;
    }

    private void OnSocketConnected()
    {
        HomeHeader.MajHeaderNom();
        SestCo = clanPret = true;
        LoaderClan.Active = false;
        if (formForModif || PasDeClanJusteVisionnage) return;

        InitClan();
        GestionItemsChat.RetourEnBasDirect();
    }

    private void OnSocketDisconnected()
    {
        LoaderClan.Active = ModelJoueur.no_clan > 0;
        if (defiLance) DoDebloqueForClanForDuel();
    }

    private void InitModeClan()
    {
        verrouillee = PasDeClanJusteVisionnage = BloqueControlsForDuel = false;
        RetirerLeFormulaire();
        DoShowEditClub(false);
        ModelInfoClub.OnChange.AddListener(MajModeClan);
        ModelInfoClub.OnAddJoueur.AddListeners(MajModeClan, GenererObjetsChat);
        ModelInfoClub.OnAddChat.AddListeners(MajModeClan, GenererObjetsChat);
        MajDatasClan();
    }

    private void InitClan()
    {
        MajDatasClan();
        MajModeClan();
        GenererObjetsChat();
    }

    private void DesinitModeClan()
    {
        OublierLeModele();
        PasDeClanJusteVisionnage = clanPret = false;
        if (defiLance) DoDebloqueForClanForDuel();
        doRefreshStatut();
    }

    /// <summary>A beginner has no clan to look at, or has lost the one that a link had let them into.</summary>
    private void Verrouiller()
    {
        etatActuel = EtatHomeDeClan.none;
        LoaderClan.Active = false;
        RetirerLeFormulaire();
        ReinitFagnon();
        Disposer();
    }

    private void OublierLeModele()
    {
        foreach (var evenement in (CustomEvent[])[ModelInfoClub.OnChange, ModelInfoClub.OnAddJoueur, ModelInfoClub.OnAddChat])
        {
            evenement.RemoveListener(MajModeClan);
            evenement.RemoveListener(GenererObjetsChat);
        }
    }

    private void GenererObjetsChat()
    {
        if (InClan && InClanStarted) GestionItemsChat.GenereChats();
    }

    private void MajModeClan()
    {
        if (!InClan || !InClanStarted) return;

        // Not during a search or in the form, nor while the link is down: the model is empty then, though the player still has a clan.
        if (FaceDuClan && !formForModif && MasterSocketIO.IsClubConnected) MajDatasClan();
        GestionItemsChat.ReplaceAfterKB();
    }

    /// <summary>Shows the clan's face, as the model has it now.</summary>
    private void MajDatasClan()
    {
        etatActuel = ModeDuClan;
        ReinitFagnon();
        txtNombreMembresEnLigne.Text =
            Textes.MembresEnLigne.Avec("nb", ModelInfoClub.MembresEnLigne).Avec("total", ModelInfoClub.info_club_joueur.Count);
        ReinitDemandeFruits();
        zoneDuPot.MajPotClub(weekEnd: etatActuel == EtatHomeDeClan.ClanWeekEnd);
        Disposer();
    }
}
