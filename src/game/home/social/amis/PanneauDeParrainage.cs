/*
 * Lays out the gems icon, title, text, gauge and button once in the constructor, then lets Montrer
 * choose what is seen from ModelAmi. It does not listen to the model, so what is on screen dates
 * from the last Montrer call, and the owner has to call it again after a bonus is collected. The
 * click goes straight to the action the owner passed in.
 */
using Pellomar.Game.Models;

namespace Pellomar.Game.Home.Social;

/// <summary>The gems that friends bring: a button when they are due, else the way to them. Hidden once all are collected.</summary>
public sealed class PanneauDeParrainage : Image
{
    private const float largeur = 580, x = 120;

    private readonly Bouton BoutonRecuperer;
    private readonly Jauge JaugeCompletionAmis = new(largeur - 40, Jauge.Or, "icones/amis");
    private readonly Label TextTroisamis = Typo.Brun(taille: Theme.TexteLegende).Dans(largeur, 80);

    public PanneauDeParrainage(Action recuperer) : base(Cadres.LigneOr, "parrainage")
    {
        Fill = Fill.Sliced;
        Size = new(Theme.LargeurContenu, 270);
        BoutonRecuperer = new("", Teinte.Vert, recuperer, 480, 112);
        BoutonRecuperer.Clic.vibre = true;
        this.Avec(
            Cadres.Halo(280).CentreSur(Align.Left, 150),
            Icones.Creer("boutique/gemmes-3", 220).CentreSur(Align.Left, 150, 4),
            Typo.Blanc(Textes.GagnerDesGemmes, Theme.TexteSection).SurUneLigne(largeur).A(Align.Center, x, 80),
            TextTroisamis.A(Align.Center, x, 4),
            JaugeCompletionAmis.A(Align.Center, x + 10, -72),
            BoutonRecuperer.A(Align.Center, x, -36));
    }

    public void Montrer()
    {
        var due = ModelAmis.bonus_ami_recoltable;
        var suivante = ModelAmis.next_bonus_ami_recoltable;
        Active = due is not null || suivante is not null;
        BoutonRecuperer.Active = due is not null;
        // The button sits over the same area as the text and gauge, so they are switched as
        // opposites. When no bonus is left the whole panel is inactive, and this choice no longer
        // shows.
        TextTroisamis.Active = JaugeCompletionAmis.Active = due is null;
        if (due is not null) BoutonRecuperer.Texte = $"{Textes.RecolterNb.Avec("nb", due.gems)} {Icones.DansLeTexte(Icones.Gemme)}";
        else if (suivante is not null)
        {
            // One required friend takes the singular phrase. With amis_requis at 5 and 3 friends
            // in the list, the plural one is used and the gauge gets 3 out of 5.
            var phrase = suivante.amis_requis == 1 ? Textes.UnAmiDansLeJardin : Textes.AmisDansLeJardin;
            TextTroisamis.Text = phrase.Avec("amis", suivante.amis_requis).Avec("nb", suivante.gems);
            JaugeCompletionAmis.Montrer(ModelAmis.liste_amis.Count, suivante.amis_requis);
        }
    }
}
