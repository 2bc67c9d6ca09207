using Pellomar.App;
using Pellomar.Gallery;
using Pellomar.Game;

StylesTexte.Enregistrer();
GalleryScenes.Register();
return Launch.Run(args, "Pellomar gallery", firstScene: "Basket");
