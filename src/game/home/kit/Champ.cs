using Pellomar.Game.Ui;

namespace Pellomar.Game.Home;

/// <summary>A cream field that the player writes in; a click anywhere on it opens it.</summary>
public sealed class Champ : Image
{
    /// <param name="maxChar">0 for no limit.</param>
    /// <param name="hauteur">Higher than a button, it takes several lines.</param>
    public Champ(string invite, int maxChar = 0, float largeur = Theme.LargeurContenu, float hauteur = Theme.HauteurBouton)
        : base("ui/champ", "champ")
    {
        var multiligne = hauteur > Theme.HauteurGrandBouton;
        Fill = Fill.Sliced;
        Size = new(largeur, hauteur);
        Saisie = new(invite, Theme.TexteCorps) { MaxChar = maxChar, Multiligne = multiligne, Font = Fonts.Title, Style = Typo.SurCreme };
        Saisie.Hint.En(Palette.Invite).Font = Fonts.Title;
        if (multiligne) Saisie.Alignment = Saisie.Hint.Alignment = Align.TopLeft;
        else Saisie.Hint.Wraps = false;

        var marge = multiligne ? 20 : 6;
        this.Avec(Saisie.FillParent(30, marge, 30, marge)).Add(new ZoneDeClic(Saisie.OpenKeyboard, pourEcrire: true));
        Saisie.Typing.Overflowed += Rougir;
    }

    /// <summary>Its events and its keyboard.</summary>
    public Custom_TMP_TextInput Saisie { get; }

    public string Texte { get => Saisie.text; set => Saisie.text = value; }

    /// <summary>The field that the tab key leads to from this one.</summary>
    public Champ Suivant { set => Saisie.Typing.Next = value.Saisie.Typing; }

    /// <summary>Says no for a moment: to a text that cannot be taken, and to a letter for which there is no room.</summary>
    public void Rougir()
    {
        this.KillTweens();
        Tint = Palette.Alerte;
        this.TintTo(Palette.Blanc, 0.15f).After(1);
    }
}
