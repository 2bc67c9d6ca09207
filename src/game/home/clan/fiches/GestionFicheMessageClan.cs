/*
 * Sends a title and a text to the whole clan and closes once the server has accepted them.
 * DoEnvoitMessage masks and measures both fields, then raises the overlay; DoCompleteEnvoitMessage
 * lowers it and tells the result. Remplir queues the return of the clan's sheet among the closing
 * actions.
 */
using Pellomar.Game.Models;
using Pellomar.Game.Shell;
using Pellomar.Game.Ui;
using Pellomar.Game.Web;

namespace Pellomar.Game.Home.Clan;

/// <summary>A leader writes to the whole clan. The clan's sheet comes back afterwards.</summary>
public sealed class GestionFicheMessageClan : Fiche<GestionFicheMessageClan>
{
    private const int longueurMin = 2;

    private readonly Champ FieldTitre = new("", TextLimits.Title), FieldSujet = new("", TextLimits.ClanMessage, hauteur: 640);

    public GestionFicheMessageClan() : base(Textes.MessageAuClan)
    {
        // The two fields follow each other in a ring.
        FieldTitre.Suivant = FieldSujet;
        FieldSujet.Suivant = FieldTitre;
        Corps.Avec(
            Rubrique(Textes.MessageTitre, FieldTitre),
            Rubrique(Textes.MessageCorps, FieldSujet),
            new Bouton(Textes.Envoyer, Teinte.Vert, DoEnvoitMessage, hauteur: 120) { Icone = "icones/message" });
    }

    public static void AfficherFicheMessageClan() => Ouvrir();

    protected override void Remplir()
    {
        FieldTitre.Tint = FieldSujet.Tint = Palette.Blanc;
        OnClose.Add(GestionFicheClub.DoReshowClub);
    }

    protected override void Disparition() => HomeClanSprite.DoShowEditClub(true);

    private static Column Rubrique(string legende, Champ champ) =>
        new(8) { Typo.Doux(legende, Theme.TexteCorps).Paragraphe().AGauche(), champ };

    private static void DoCompleteEnvoitMessage(ResultatEcrireMessageDeClub resultat, int delai)
    {
        // Lowered before the switch, which throws on an unknown result and would otherwise leave
        // the overlay up.
        ScreenLoader.HideOverlay();
        Avis.Dire(resultat switch
        {
            ResultatEcrireMessageDeClub.fail => Textes.ActionImpossible,
            ResultatEcrireMessageDeClub.action_ok => Textes.MessageEnvoye,
            ResultatEcrireMessageDeClub.rang_trop_faible => Textes.RangInsuffisant,
            ResultatEcrireMessageDeClub.delai => Textes.ProchainMessageDans.Avec("temps", Texte.ToCoCTime(delai)),
            _ => throw Avis.Inconnu(resultat),
        });
        // After a refusal the sheet stays open with its text, ready for another try.
        if (resultat == ResultatEcrireMessageDeClub.action_ok) CloseFiche();
    }

    private void DoEnvoitMessage()
    {
        // The length is measured after masking and trimming: " a " counts as 1 and is refused,
        // "ok" counts as 2 and passes.
        var titre = Profanity.Mask(FieldTitre.Texte).Trim();
        var texte = Profanity.Mask(FieldSujet.Texte).Trim();
        if (titre.Length >= longueurMin && texte.Length >= longueurMin)
        {
            ScreenLoader.ShowOverlay();
            ActionsClub.EcrireMessageDeClub(titre, texte, DoCompleteEnvoitMessage);
            return;
        }

        // Both fields redden, even if only one is too short.
        FieldTitre.Rougir();
        FieldSujet.Rougir();
    }
}
