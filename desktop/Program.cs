Console.WriteLine("Hollow Hunt");
