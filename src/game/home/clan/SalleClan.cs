/*
 * Plugs the clan page into the home: it names its images, registers the page and, in Brancher,
 * ties the clan's actions to the page, the chat and the club sheet. Links set with "=" replace the
 * handler before, while "+=" adds one, so a second call of Brancher would run those handlers
 * twice.
 */
using Pellomar.Game.Home.Shop;
using Pellomar.Game.Util;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>The clan page: search, founding, chat, card requests, duels and the clan's pot.</summary>
public sealed class SalleClan : Salle
{
    public override (EtapeReset Etape, Action Faire)[] Reset => [(EtapeReset.ClanDuel, HomeClanSprite.DoDebloqueForClanForDuel)];

    public override Action[] Oubli => [HomeClanSprite.Oublier];

    public override IEnumerable<string> Images =>
        [.. Pictures.In("clan"), .. Pictures.In("fanions"), .. MaisonDuClan.Images, ZoneDuPot.Pot];

    public override void Enregistrer() => PagesDeLAccueil.Inscrire(AbsPageHomeSprite.Clan, () => new HomeClanSprite());

    public override void Brancher()
    {
        Liens.AfficherFicheCartesRecues = GestionFicheNotifDon.AfficherFicheCartesRecues;
        Liens.BloqueControlsForDuel = ActionsClub.BloqueControlsForDuel = static () => HomeClanSprite.BloqueControlsForDuel;
        LiensDeLaBoutique.VipAchete = GestionItemsChat.MajItemsDemande;
        ActionsClub.Admis += HomeClanSprite.InitModeClanQuandJoin;
        ActionsClub.Admis += GestionFicheClub.RelireLeClub;
        ActionsClub.Exclu += HomeClanSprite.DesinitModeClanStatic;
        // Handlers run in the order they were added: the old chat must be taken down before
        // GenereChats builds the new one.
        ActionsClub.SalonRejoint += GestionItemsChat.DesinitChat;
        ActionsClub.SalonRejoint += GestionItemsChat.GenereChats;
        ActionsClub.SalonRejoint += GestionFicheClub.MajBoutons;
    }
}
