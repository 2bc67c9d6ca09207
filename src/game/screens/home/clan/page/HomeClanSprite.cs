using Pellomar.Game.Models;
using Pellomar.Game.Net;
using Pellomar.Game.Util;

namespace Pellomar.Game.Home.Clan;

public enum EtatHomeDeClan { none, Base, Creer, RechercheAvancee, Clan, ClanWeekEnd }

/// <summary>The clan page. It is locked, helps to find or found a clan, or shows the player's clan once its connection is up.</summary>
public sealed partial class HomeClanSprite : AbsPageHomeSprite
{
    private bool isLocked;

    /// <summary>The clan's connection has come up at least once.</summary>
    private bool SestCo;

    /// <summary>The clan's data have come, and are on the page.</summary>
    private bool isClanReady;

    public static HomeClanSprite? instance { get; private set; }

    /// <summary>The clan page is the current one.</summary>
    public static bool InClan { get; private set; }

    public static bool InClanStarted { get; private set; }

    public EtatHomeDeClan etatActuel { get; private set; }

    private static EtatHomeDeClan ClanMode =>
        ModelInfoClub.clubs_pot_incremente == EtatPotDeClub.en_cours ? EtatHomeDeClan.ClanWeekEnd : EtatHomeDeClan.Clan;

    private bool IsClanShown => etatActuel is EtatHomeDeClan.Clan or EtatHomeDeClan.ClanWeekEnd;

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

    /// <summary>A new level is being shown: it may have opened the clans. No search starts behind it.</summary>
    public static void LevelReached()
    {
        cantcherche = true;
        RefreshStatut();
        cantcherche = false;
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

    internal static void Forget()
    {
        instance = null;
        InClan = InClanStarted = BloqueControlsForDuel = cantcherche = false;
    }

    protected override void OnCreate()
    {
        Forget();
        instance = this;
        PlaceScenery();
        doRefreshStatut();
    }

    protected override void OnDestroy()
    {
        if (instance == this) Forget();
    }

    private void doRefreshStatut()
    {
        isLocked = ModelJoueur.LockClan;
        if (isLocked) ShowLocked();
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
        isClanReady = false;
    }

    private void OnSocketConnected()
    {
        HomeHeader.MajHeaderNom();
        SestCo = isClanReady = true;
        LoaderClan.Active = false;
        if (formForModif || PasDeClanJusteVisionnage) return;

        InitClan();
        GestionItemsChat.RetourEnBasDirect();
    }

    private void OnSocketDisconnected()
    {
        LoaderClan.Active = ModelJoueur.no_clan > 0;
        if (BloqueControlsForDuel) DoDebloqueForClanForDuel();
    }

    private void InitModeClan()
    {
        isLocked = PasDeClanJusteVisionnage = false;
        RemoveForm();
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
        StopListeningToModel();
        PasDeClanJusteVisionnage = isClanReady = false;
        if (BloqueControlsForDuel) DoDebloqueForClanForDuel();
        doRefreshStatut();
    }

    /// <summary>Locks the page: a beginner has no clan yet, or has lost the one that an invitation link had let them into.</summary>
    private void ShowLocked()
    {
        etatActuel = EtatHomeDeClan.none;
        LoaderClan.Active = false;
        RemoveForm();
        ReinitFagnon();
        LayOut();
    }

    private void StopListeningToModel()
    {
        foreach (var customEvent in (CustomEvent[])[ModelInfoClub.OnChange, ModelInfoClub.OnAddJoueur, ModelInfoClub.OnAddChat])
        {
            customEvent.RemoveListener(MajModeClan);
            customEvent.RemoveListener(GenererObjetsChat);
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
        if (IsClanShown && !formForModif && MasterSocketIO.IsClubConnected) MajDatasClan();
        GestionItemsChat.ReplaceAfterKB();
    }

    /// <summary>Shows the player's clan, as the model has it now.</summary>
    private void MajDatasClan()
    {
        etatActuel = ClanMode;
        ReinitFagnon();
        txtNombreMembresEnLigne.Text =
            Texts.MembersOnline.With("nb", ModelInfoClub.MembresEnLigne).With("total", ModelInfoClub.info_club_joueur.Count);
        ReinitDemandeFruits();
        potZone.MajPotClub(weekEnd: etatActuel == EtatHomeDeClan.ClanWeekEnd);
        LayOut();
    }
}
