namespace Pellomar.Game.Ui;

/// <summary>A text field among sprites: it opens as they are clicked, so not while a gate is shut or something blocks the ray.</summary>
public sealed class Custom_TMP_TextInput_QZT : Custom_TMP_TextInput
{
    public Custom_TMP_TextInput_QZT(string placeholder = "", float size = 30) : base(placeholder, size)
    {
        OpensOnClick = false;
        Add(new Collider());
        Add(new Cible(this));
    }

    private sealed class Cible(Custom_TMP_TextInput champ) : ClickableSprite
    {
        protected override void OnPointerClick() => champ.OpenKeyboard();

        protected override void OnEnable() => Couvrir();

        protected override void OnLateUpdate() => Couvrir();

        private void Couvrir()
        {
            var boite = Get<Collider>()!;
            boite.Size = champ.Size;
            boite.Offset = (Align.Center - champ.Pivot) * champ.Size;
        }
    }
}
